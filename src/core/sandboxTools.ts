import { usesSandbox } from './api/config';
import { NavigationService } from './navigation/NavigationService';
import { openRoute } from './navigation/untypedNavigation';
import { dispatch } from './store/store';

/** Lets developers and tests open any screen. Does nothing if the settings name real servers. */
export function installSandboxTools() {
  if (!usesSandbox) return;
  Object.assign(globalThis, {
    corvane: {
      /**
       * Opens a screen, for example `corvane.open('BuyloadNavigator/Regular', { title: 'Load' })`.
       */
      open(path: string, params?: Record<string, unknown>) {
        const [navigator, screen] = path.split('/');
        openRoute(navigator, screen ? { screen, params } : params);
      },
      route: NavigationService.getCurrentRouteName,
      dispatch,
    },
  });
}
