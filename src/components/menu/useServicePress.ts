import { useSelector } from 'react-redux';
import { serviceAccess } from '@/core/accessLevel';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { isVerifiedForServices, selectAccessFlags, selectSession } from '@/core/session';
import { alert } from '@/platform/alert';

export type MenuKind = 'home' | 'search' | 'hub' | 'open';

type MenuRules = {
  /** `access` is true, false or the value of the account's flag, which can be a text or number. */
  isVisible: (access: unknown) => boolean;
  /** Members who aren't verified get the page `Validation` instead, except for "Network". */
  needsVerifiedMember?: boolean;
  needsAccess?: boolean;
  framed?: boolean;
};

export const menuRules: Record<MenuKind, MenuRules> = {
  home: { isVisible: (access) => access === true, needsVerifiedMember: true, needsAccess: true },
  search: { isVisible: () => true, needsVerifiedMember: true, needsAccess: true },
  hub: { isVisible: Boolean, needsAccess: true, framed: true },
  /** Opens every service, without checking its access flag. */
  open: { isVisible: () => true, framed: true },
};

/** Actions that replace the route of a tile, by the tile's name. */
export type TileActions = Record<string, (entry: CatalogueEntry) => void>;

export const showComingSoon = () => alert('Notice', 'This service will be available soon.');

export function useServicePress(kind: MenuKind, actions: TileActions = {}) {
  const { navigate } = useUntypedNavigation();
  const flags = useSelector(selectAccessFlags);
  const verified = isVerifiedForServices(useSelector(selectSession));
  const { needsVerifiedMember, needsAccess } = menuRules[kind];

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
