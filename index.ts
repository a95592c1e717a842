// The whole of "expo" would bring the phone's modules into every page.
import registerRootComponent from 'expo/src/launch/registerRootComponent';
import { App } from '@/App';

declare global {
  interface Window {
    /** Read by the import above. */
    $$EXPO_INITIAL_PROPS?: unknown;
  }
}

registerRootComponent(App);
