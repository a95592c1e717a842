import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebFrameProps = {
  address: string;
  onLoad: () => void;
  onError: () => void;
  /** Asked before each page; false keeps the page from opening it. */
  allows?: (address: string) => boolean;
};

/** A web page inside the app. Its links stay in it, wherever they lead. */
export const WebFrame = ({ address, onLoad, onError, allows }: WebFrameProps) => (
  <WebView
    source={{ uri: address }}
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    onLoad={onLoad}
    onError={onError}
    // The phone ends it when memory runs short, and leaves a white place.
    onRenderProcessGone={onError}
    onShouldStartLoadWithRequest={({ url }) => allows?.(url) ?? true}
    style={StyleSheet.absoluteFill}
  />
);
