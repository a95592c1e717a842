import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { Notice } from '@/core/navigation/Notice';
import { WebFrame } from '@/platform/WebFrame';
import { Loading } from '../dialogs/Loading';

type Props = {
  address: string;
  /** Asked before each page that is opened inside; false keeps it from opening. */
  allows?: (address: string) => boolean;
};

/** A web page that fills the place its parent leaves; payment pages are shown in it, too. */
export function WebPage({ address, allows }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  if (state === 'failed') {
    return (
      <Notice
        title="This page could not be loaded"
        message="Please check your connection and try again."
        onRetry={() => setState('loading')}
      />
    );
  }
  return (
    <View style={{ flex: 1, marginBottom: bottom }}>
      <WebFrame
        address={address}
        allows={allows}
        onLoad={() => setState('shown')}
        onError={() => setState('failed')}
      />
      <Loading isLoading={state === 'loading'} color={Colors.black} />
    </View>
  );
}
