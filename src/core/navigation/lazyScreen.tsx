import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from '@/core/colors';
import { Loadable } from '@/core/Loadable';
import { useSpinDelay } from '@/core/useSpinDelay';
import { ErrorScreen } from './ErrorScreen';
import type { Screen } from './routeTypes';

const loadables = new WeakMap<Screen, Loadable>();

/** Loads a screen when it is first opened: `lazyScreen(() => import('./Page'), 'Page')`. */
export function lazyScreen<Module extends Record<Name, Screen>, Name extends string = 'default'>(
  fetch: () => Promise<Module>,
  name = 'default' as Name,
) {
  const loadable = new Loadable(async () => (await fetch())[name] as Screen as ComponentType);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each page, when the app starts
  const LazyScreen: Screen = (props: object) => <LazyContent loadable={loadable} props={props} />;
  loadables.set(LazyScreen, loadable);
  return LazyScreen as Module[Name];
}

/** If this fails, the screen is loaded again when it opens. */
export async function preload(screen: Screen) {
  await loadables
    .get(screen)
    ?.load()
    .catch(() => {});
}

function LazyContent({ loadable, props }: { loadable: Loadable; props: object }) {
  const [Loaded, setLoaded] = useState(() => loadable.component);
  const [failed, setFailed] = useState(false);
  const isSlow = useSpinDelay(!Loaded);

  useEffect(() => {
    if (Loaded || failed) return;
    loadable.load().then(
      (screen) => setLoaded(() => screen),
      () => setFailed(true),
    );
  }, [loadable, Loaded, failed]);

  if (Loaded) return <Loaded {...props} />;
  if (failed) {
    return (
      <ErrorScreen
        title="We could not load this page"
        message="Please check your connection and try again."
        onRetry={() => setFailed(false)}
      />
    );
  }
  return isSlow && <ActivityIndicator style={styles.busy} color={Colors.colorPrimaryDark} />;
}

const styles = StyleSheet.create({ busy: { flex: 1 } });
