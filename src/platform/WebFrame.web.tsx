import type { HtmlFrameProps, WebFrameProps } from './WebFrame';

const style = { width: '100%', height: '100%', border: 'none' };

/**
 * Links to other apps do nothing here, because browsers don't report where a frame navigates. The
 * attribute `sandbox` keeps the page from replacing the app.
 */
export const WebFrame = ({ url, onLoad }: WebFrameProps) => (
  <iframe
    src={url}
    title="Web page"
    onLoad={onLoad}
    sandbox="allow-forms allow-scripts allow-same-origin allow-popups"
    style={style}
  />
);

/** Disables links: `target="_blank"` sends them to a new window, which `sandbox=""` forbids. */
const noLinks = '<base target="_blank"><style>a { pointer-events: none }</style>';

/** `sandbox=""` already blocks scripts, but logs an error for each one, so remove them first. */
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
