import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from '@/core/colors';
import { Loadable } from '@/core/Loadable';
import { useLasting } from '@/core/useLasting';
import { Notice } from './Notice';

const loadables = new WeakMap<ComponentType, Loadable>();

/** A page or a whole feature that is loaded when it is first opened: `feature(() => import('./Page'), 'Page')`. */
export function feature<Name extends string = 'default'>(
  fetch: () => Promise<Record<Name, ComponentType>>,
  name = 'default' as Name,
): ComponentType {
  const loadable = new Loadable(async () => (await fetch())[name]);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each page, when the app starts
  const Screen = () => <Feature loadable={loadable} />;
  loadables.set(Screen, loadable);
  return Screen;
}

/** Loads it ahead; when that fails, the page itself says so and offers to try again. */
export async function preload(screen: ComponentType) {
  await loadables
    .get(screen)
    ?.load()
    .catch(() => {});
}

function Feature({ loadable }: { loadable: Loadable }) {
  const [Screen, setScreen] = useState(() => loadable.component);
  const [failed, setFailed] = useState(false);
  const isSlow = useLasting(!Screen);

  useEffect(() => {
    if (Screen || failed) return;
    loadable.load().then(
      (screen) => setScreen(() => screen),
      () => setFailed(true),
    );
  }, [loadable, Screen, failed]);

  if (Screen) return <Screen />;
  if (failed) {
    return (
      <Notice
        title="This page could not be loaded"
        message="Please check your connection and try again."
        onRetry={() => setFailed(false)}
      />
    );
  }
  return isSlow && <ActivityIndicator style={styles.busy} color={Colors.colorPrimaryDark} />;
}

const styles = StyleSheet.create({ busy: { flex: 1 } });
