import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebFrameProps = {
  url: string;
  onLoad: () => void;
  onError: () => void;
  /** What a link to another app does, which a web view cannot open; without it nothing. */
  onAppLink?: (address: string) => void;
};

const isPage = (address: string) => /^(https?|about|data|blob):/i.test(address);

/** A web page inside the app. Its links to other pages stay in it, wherever they lead. */
export const WebFrame = ({ url: address, onLoad, onError, onAppLink }: WebFrameProps) => (
  <WebView
    source={{ uri: address }}
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    onLoad={onLoad}
    onError={onError}
    // The phone ends it when memory runs short, and leaves a white place.
    onRenderProcessGone={onError}
    onShouldStartLoadWithRequest={({ url }) => {
      if (!isPage(url)) onAppLink?.(url);
      return isPage(url);
    }}
    style={StyleSheet.absoluteFill}
  />
);

export type HtmlFrameProps = Pick<WebFrameProps, 'onLoad' | 'onError'> & { html: string };

/** A page that somebody else wrote, given as text: its scripts and links do nothing. */
export const HtmlFrame = ({ html, onLoad, onError }: HtmlFrameProps) => (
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
