import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { ErrorScreen } from '@/core/navigation/ErrorScreen';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { HtmlFrame, WebFrame } from '@/platform/WebFrame';
import { Loading } from '../dialogs/Loading';

type Props =
  | {
      url: string;
      /** On phones, receives the page's links to other apps, which otherwise do nothing. */
      onAppLink?: (address: string) => void;
    }
  | {
      /** The page as HTML; its scripts and links do nothing. */
      html: string;
      /** The zoom on phones, for a page made for a wider screen. */
      scale?: number;
    };

const headOf = (scale = 1) =>
  `<meta name="viewport" content="width=device-width, initial-scale=${scale}, maximum-scale=${scale}, user-scalable=no">
<style>body { font: 14px/1.5 sans-serif; color: ${Colors.text11}; overflow-wrap: break-word }</style>`;

/** Fills the space in its parent. */
export function WebPage(page: Props) {
  const { bottom } = useSafeAreaInsets();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  if (state === 'failed') {
    return (
      <ErrorScreen
        title="We could not load this page"
        message="Please check your connection and try again."
        onRetry={() => setState('loading')}
      />
    );
  }
  const events = { onLoad: () => setState('shown'), onError: () => setState('failed') };
  return (
    <View style={{ flex: 1, marginBottom: 'html' in page ? 0 : bottom }}>
      {'html' in page ? (
        <HtmlFrame html={headOf(page.scale) + page.html} {...events} />
      ) : (
        <AboveKeyboard>
          <WebFrame {...page} {...events} />
        </AboveKeyboard>
      )}
      <Loading isLoading={state === 'loading'} color={Colors.black} />
    </View>
  );
}
