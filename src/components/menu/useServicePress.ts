import { useSelector } from 'react-redux';
import { serviceAccess } from '@/core/accessLevel';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { isVerifiedForServices, selectAccessFlags, selectSession } from '@/core/session';
import { alert } from '@/platform/alert';

export type MenuKind = 'home' | 'search' | 'hub' | 'open';

type MenuRules = {
  /** Which tiles are there, by what `serviceAccess` says of them. */
  isVisible: (access: unknown) => boolean;
  /** Leads a member who is not verified to the verification, except from "Network". */
  needsVerifiedMember?: boolean;
  /** Refuses what the account may not use. */
  needsAccess?: boolean;
  /** The menu has a page to itself, and its tiles have frames. */
  bordered?: boolean;
};

/** What a menu shows and asks of the member, by the place that it stands in. */
export const places: Record<MenuKind, MenuRules> = {
  home: { isVisible: (access) => access === true, needsVerifiedMember: true, needsAccess: true },
  search: { isVisible: () => true, needsVerifiedMember: true, needsAccess: true },
  hub: { isVisible: Boolean, needsAccess: true, bordered: true },
  /** For everybody. */
  open: { isVisible: () => true, bordered: true },
};

/** What the tiles that open no route do instead, by their names. */
export type TileActions = Record<string, (entry: CatalogueEntry) => void>;

/** For what is announced and not offered. */
export const showComingSoon = () => alert('Notice', 'This service will be available soon.');

/** The one rule for a press on a service, wherever it is offered. */
export function useServicePress(place: MenuKind, actions: TileActions = {}) {
  const { navigate } = useUntypedNavigation();
  const flags = useSelector(selectAccessFlags);
  const verified = isVerifiedForServices(useSelector(selectSession));
  const { needsVerifiedMember, needsAccess } = places[place];

  return (entry: CatalogueEntry) => {
    const { name, navigator, screen, params } = entry;
    if (needsVerifiedMember && !verified && name !== 'Network') return navigate('Validation');
    if (needsAccess && !serviceAccess(entry, flags))
      return alert('Notice', 'This service is not available to your account.');
    if (Object.hasOwn(actions, name)) return actions[name](entry);
    if (navigator && screen) return navigate(navigator as string, { screen, params });
    showComingSoon();
  };
}
