import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebFrameProps = {
  url: string;
  onLoad: () => void;
  onError: () => void;
  /** Handles a link to another app, which a web view can't open; without it, nothing happens. */
  onAppLink?: (address: string) => void;
};

const isPage = (address: string) => /^(https?|about|data|blob):/i.test(address);

/** Links to other web pages open in the same frame. */
export const WebFrame = ({ url: address, onLoad, onError, onAppLink }: WebFrameProps) => (
  <WebView
    source={{ uri: address }}
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    onLoad={onLoad}
    onError={onError}
    // The phone closes a web view when memory runs short, and leaves an empty space, so show an
    // error.
    onRenderProcessGone={onError}
    onShouldStartLoadWithRequest={({ url }) => {
      if (!isPage(url)) onAppLink?.(url);
      return isPage(url);
    }}
    style={StyleSheet.absoluteFill}
  />
);

export type HtmlFrameProps = Pick<WebFrameProps, 'onLoad' | 'onError'> & { html: string };

/** Shows HTML from elsewhere, with its scripts and links disabled. */
export const HtmlFrame = ({ html, onLoad, onError }: HtmlFrameProps) => (
  <WebView
    source={{ html }}
    javaScriptEnabled={false}
    // Any address missing here would open in the phone's browser, so list all; links are blocked
    // below.
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    nestedScrollEnabled
    onLoad={onLoad}
    onRenderProcessGone={onError}
    onShouldStartLoadWithRequest={({ url }) => url === 'about:blank'}
    style={StyleSheet.absoluteFill}
  />
);
