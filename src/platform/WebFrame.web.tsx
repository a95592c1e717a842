import type { WebFrameProps } from './WebFrame';

/** A browser tells nothing of where a frame goes; the frame may not lead the app itself away. */
export const WebFrame = ({ address, onLoad }: WebFrameProps) => (
  <iframe
    src={address}
    title="Web page"
    onLoad={onLoad}
    sandbox="allow-forms allow-scripts allow-same-origin allow-popups"
    style={{ width: '100%', height: '100%', border: 'none' }}
  />
);
