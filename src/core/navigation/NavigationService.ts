import { createNavigationContainerRef } from '@react-navigation/native';

type Params = Record<string, unknown>;

/** Given to the navigation container, which fills it when it is ready. */
export const navigator = createNavigationContainerRef<Record<string, Params | undefined>>();

/** Changes screens from code that is not a screen. */
export const NavigationService = {
  navigate(name: string, params?: Params) {
    if (navigator.isReady()) navigator.navigate(name, params);
  },
  goBack() {
    if (navigator.isReady() && navigator.canGoBack()) navigator.goBack();
  },
  setParams(params: Params) {
    if (navigator.isReady()) navigator.setParams(params);
  },
  /** The focused screen's name, in the innermost navigator. */
  getCurrentRouteName: () => (navigator.isReady() ? navigator.getCurrentRoute()?.name : undefined),
};
