import { useSelector } from 'react-redux';
import { accessTo } from '@/core/accessLevel';
import { useNavigator } from '@/core/navigation/byName';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { isVerifiedForServices, selectAccessFlags, selectSession } from '@/core/session';
import { alert } from '@/platform/alert';

export type Place = 'home' | 'search' | 'hub' | 'open';

type Rules = {
  /** Which tiles are there, by what `accessTo` says of them. */
  shows: (access: unknown) => boolean;
  /** Leads a member who is not verified to the verification, except from "Network". */
  verifies?: boolean;
  /** Refuses what the account may not use. */
  checks?: boolean;
  /** The menu has a page to itself, and its tiles have frames. */
  framed?: boolean;
};

/** What a menu shows and asks of the member, by the place that it stands in. */
export const places: Record<Place, Rules> = {
  home: { shows: (access) => access === true, verifies: true, checks: true },
  search: { shows: () => true, verifies: true, checks: true },
  hub: { shows: Boolean, checks: true, framed: true },
  /** For everybody. */
  open: { shows: () => true, framed: true },
};

/** What the tiles that open no route do instead, by their names. */
export type TileActions = Record<string, (entry: CatalogueEntry) => void>;

/** For what is announced and not offered. */
export const showComingSoon = () => alert('Notice', 'This service will be available soon.');

/** The one rule for a press on a service, wherever it is offered. */
export function useServicePress(place: Place, actions: TileActions = {}) {
  const { navigate } = useNavigator();
  const flags = useSelector(selectAccessFlags);
  const verified = isVerifiedForServices(useSelector(selectSession));
  const { verifies, checks } = places[place];

  return (entry: CatalogueEntry) => {
    const { name, navigator, screen, params } = entry;
    if (verifies && !verified && name !== 'Network') return navigate('Validation');
    if (checks && !accessTo(entry, flags))
      return alert('Notice', 'This service is not available to your account.');
    if (Object.hasOwn(actions, name)) return actions[name](entry);
    if (navigator && screen) return navigate(navigator as string, { screen, params });
    showComingSoon();
  };
}
