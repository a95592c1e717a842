// Don't import all of "expo": that would add the phone's modules to the browser's bundle.
import registerRootComponent from 'expo/src/launch/registerRootComponent';
import { App } from '@/App';

declare global {
  interface Window {
    /** Read by Expo's `registerRootComponent`. */
    $$EXPO_INITIAL_PROPS?: unknown;
  }
}

registerRootComponent(App);
