import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from '@/core/colors';
import { Notice } from './Notice';

type Part = { load: () => Promise<{ default: ComponentType }>; screen?: ComponentType };

/** A part of the app that is loaded when it is first opened. */
export function feature(load: Part['load']): ComponentType {
  const part: Part = { load };
  return () => <Feature part={part} />;
}

function Feature({ part }: { part: Part }) {
  const [screen, setScreen] = useState(() => part.screen);
  const [failed, setFailed] = useState(false);

  useEffect(() => {
    if (screen || failed) return;
    part.load().then(
      (module) => {
        part.screen = module.default;
        setScreen(() => module.default);
      },
      () => setFailed(true),
    );
  }, [part, screen, failed]);

  const Screen = screen;
  if (Screen) return <Screen />;
  if (!failed) return <ActivityIndicator style={styles.busy} color={Colors.colorPrimaryDark} />;
  return (
    <Notice
      title="This page could not be loaded"
      message="Please check your connection and try again."
      onRetry={() => setFailed(false)}
    />
  );
}

const styles = StyleSheet.create({ busy: { flex: 1 } });
