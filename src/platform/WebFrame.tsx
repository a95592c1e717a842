import { Linking, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebFrameProps = {
  address: string;
  onLoad: () => void;
  onError: () => void;
  /** Asked before each page; false keeps the page from opening it. */
  allows?: (address: string) => boolean;
};

/** Pay pages lead to the apps of banks and wallets, which a web view cannot open. */
function isOther(address: string) {
  if (/^(https?|about|data|blob):/i.test(address)) return false;
  Linking.openURL(address).catch(() => {});
  return true;
}

/** A web page inside the app. Its links to other pages stay in it, wherever they lead. */
export const WebFrame = ({ address, onLoad, onError, allows }: WebFrameProps) => (
  <WebView
    source={{ uri: address }}
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    onLoad={onLoad}
    onError={onError}
    // The phone ends it when memory runs short, and leaves a white place.
    onRenderProcessGone={onError}
    onShouldStartLoadWithRequest={({ url }) => (allows?.(url) ?? true) && !isOther(url)}
    style={StyleSheet.absoluteFill}
  />
);

export type TextFrameProps = Pick<WebFrameProps, 'onLoad' | 'onError'> & { html: string };

/** A page that somebody else wrote, given as text: its scripts and links do nothing. */
export const TextFrame = ({ html, onLoad, onError }: TextFrameProps) => (
  <WebView
    source={{ html }}
    javaScriptEnabled={false}
    // What is not on this list would be handed to the phone's browser.
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    nestedScrollEnabled
    onLoad={onLoad}
    onRenderProcessGone={onError}
    onShouldStartLoadWithRequest={({ url }) => url === 'about:blank'}
    style={StyleSheet.absoluteFill}
  />
);
