import { usesSandbox } from './api/config';
import { NavigationService } from './navigation/NavigationService';
import { openRoute } from './navigation/untypedNavigation';
import { dispatch } from './store/store';

/** Lets people and tests reach screens that no menu opens; a release build has nothing of this. */
export function installSandboxTools() {
  if (!usesSandbox) return;
  Object.assign(globalThis, {
    corvane: {
      /** For example `corvane.open('BuyloadNavigator/Regular', { title: 'Load' })`. */
      open(path: string, params?: Record<string, unknown>) {
        const [navigator, screen] = path.split('/');
        openRoute(navigator, screen ? { screen, params } : params);
      },
      route: NavigationService.getCurrentRouteName,
      dispatch,
    },
  });
}
