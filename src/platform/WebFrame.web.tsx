import type { HtmlFrameProps, WebFrameProps } from './WebFrame';

const style = { width: '100%', height: '100%', border: 'none' };

/** A browser tells nothing of where a frame goes; the frame may not lead the app itself away. */
export const WebFrame = ({ url, onLoad }: WebFrameProps) => (
  <iframe
    src={url}
    title="Web page"
    onLoad={onLoad}
    sandbox="allow-forms allow-scripts allow-same-origin allow-popups"
    style={style}
  />
);

/** Links are sent to a new window, which such a frame may not open. */
const noLinks = '<base target="_blank"><style>a { pointer-events: none }</style>';

/** The frame's sandbox is what keeps a script from running, but it logs an error for each one it meets. */
function withoutScripts(html: string) {
  const page = new DOMParser().parseFromString(html, 'text/html');
  for (const script of page.querySelectorAll('script')) script.remove();
  for (const element of page.querySelectorAll('*'))
    for (const name of element.getAttributeNames())
      if (name.startsWith('on')) element.removeAttribute(name);
  return page.documentElement.outerHTML;
}

export const HtmlFrame = ({ html, onLoad }: HtmlFrameProps) => (
  <iframe
    srcDoc={withoutScripts(noLinks + html)}
    title="Web page"
    onLoad={onLoad}
    sandbox=""
    style={style}
  />
);
