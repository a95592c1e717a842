import { navigator, openRoute } from './byName';
import type { Go, RootParams } from './routeTypes';

/** Changes screens from code that is not a screen. */
export const NavigationService = {
  navigate: openRoute as Go<RootParams>,
  goBack() {
    if (navigator.isReady() && navigator.canGoBack()) navigator.goBack();
  },
  setParams(params: object) {
    if (navigator.isReady()) navigator.setParams(params);
  },
  /** The focused screen's name, in the innermost navigator. */
  getCurrentRouteName: () => (navigator.isReady() ? navigator.getCurrentRoute()?.name : undefined),
};
