import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from '@/core/colors';
import { Notice } from './Notice';

/** A part of the app that is loaded when it is first opened. */
export function feature(load: () => Promise<{ default: ComponentType }>): ComponentType {
  let Loaded: ComponentType | undefined;

  return function Feature() {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(
      Loaded ? 'loaded' : 'loading',
    );

    useEffect(() => {
      if (state !== 'loading') return;
      load().then(
        (module) => {
          Loaded = module.default;
          setState('loaded');
        },
        () => setState('failed'),
      );
    }, [state]);

    if (Loaded) return <Loaded />;
    if (state === 'loading')
      return <ActivityIndicator style={styles.busy} color={Colors.colorPrimaryDark} />;
    return (
      <Notice
        title="This page could not be loaded"
        message="Please check your connection and try again."
        onRetry={() => setState('loading')}
      />
    );
  };
}

const styles = StyleSheet.create({ busy: { flex: 1 } });
