import type { NavigateFunction, RootParams } from './routeTypes';
import { navigationRef, openRoute } from './untypedNavigation';

/** Navigation for code outside components. */
export const NavigationService = {
  navigate: openRoute as NavigateFunction<RootParams>,
  goBack() {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },
  setParams(params: object) {
    if (navigationRef.isReady()) navigationRef.setParams(params);
  },
  getCurrentRouteName: () =>
    navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined,
};
