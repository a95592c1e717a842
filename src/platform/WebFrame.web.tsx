import type { TextFrameProps, WebFrameProps } from './WebFrame';

const style = { width: '100%', height: '100%', border: 'none' };

/** A browser tells nothing of where a frame goes; the frame may not lead the app itself away. */
export const WebFrame = ({ address, onLoad }: WebFrameProps) => (
  <iframe
    src={address}
    title="Web page"
    onLoad={onLoad}
    sandbox="allow-forms allow-scripts allow-same-origin allow-popups"
    style={style}
  />
);

/** Links are sent to a new window, which such a frame may not open. */
const noLinks = '<base target="_blank"><style>a { pointer-events: none }</style>';

export const TextFrame = ({ html, onLoad }: TextFrameProps) => (
  <iframe srcDoc={noLinks + html} title="Web page" onLoad={onLoad} sandbox="" style={style} />
);
