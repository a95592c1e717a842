// Mocks the phone's web view: loads pages, follows links and sends forms, but runs no scripts.

const entities = { amp: '&', lt: '<', gt: '>', quot: '"', nbsp: ' ' };
/**
 * Handles decimal codes and the five names above: "&#39;" becomes an apostrophe, while an unlisted
 * name such as "&copy;" stays as written.
 */
const decode = (text) =>
  text.replace(/&(?:#(\d+)|(\w+));/g, (whole, code, name) =>
    code ? String.fromCodePoint(code) : (entities[name] ?? whole),
  );

/**
 * Tags go before entities are decoded, so that "&lt;b&gt;" survives as visible text. Each tag
 * becomes a space, which keeps the words on its two sides apart.
 */
const textOf = (html) =>
  decode(html.replace(/<(script|style|title)\b.*?<\/\1>|<[^>]*>/gs, ' '))
    .replace(/\s+/g, ' ')
    .trim();

/** A link is found by its whole text or by any part between two tags. */
const labelsOf = (html) => [html, ...html.split(/<[^>]*>/)].map(textOf);

function elements(html, name) {
  // The empty group stands in for the content an input can't have, so both patterns give the same
  // two captures.
  const pattern = name === 'input' ? /<input\b([^>]*)>()/g : `<${name}\\b([^>]*)>(.*?)</${name}>`;
  return [...html.matchAll(new RegExp(pattern, 'gs'))].map(([, head, inside]) => {
    const pairs = [...head.matchAll(/([\w-]+)=(?:"([^"]*)"|'([^']*)'|(\S+))/g)];
    // One of the three value groups matches, and join turns the other two, which are undefined,
    // into empty text.
    const attributes = pairs.map(([, key, ...values]) => [key, decode(values.join(''))]);
    return { ...Object.fromEntries(attributes), inside };
  });
}

function linksIn({ html, address }) {
  const links = elements(html, 'a').map(({ href, inside }) => ({
    names: labelsOf(inside),
    body: undefined,
    to: new URL(href, address),
  }));
  const buttons = elements(html, 'form').flatMap(({ action = '', method = 'get', inside }) =>
    elements(inside, 'button').map((button) => {
      // Of all the form's buttons just the pressed one adds its name and value, and fields without
      // a name are dropped.
      const inputs = [...elements(inside, 'input'), button].filter(({ name }) => name);
      const fields = new URLSearchParams(inputs.map(({ name, value = '' }) => [name, value]));
      const to = new URL(button.formaction ?? action, address);
      const isPost = method.toLowerCase() === 'post';
      // The fields replace any query the address already has: "/find?x=1" with q=a becomes
      // "/find?q=a".
      if (!isPost) to.search = fields;
      return { names: labelsOf(button.inside), to, body: isPost ? fields : undefined };
    }),
  );
  return [...links, ...buttons];
}

export function createWebViews(app) {
  const pages = new Map();
  let isAllowed;

  function isAllowedByApp(view, url) {
    const { messagingModuleName } = view.props;
    // The app answers through shouldStartLoadWithLockIdentifier, which overwrites this variable.
    // The answer must come during the call below, because the value is returned right after it;
    // without one, loading is allowed.
    isAllowed = true;
    app.jsModule('RNCWebViewMessagingModule').onShouldStartLoadWithRequest({
      messagingModuleName,
      nativeEvent: { url, lockIdentifier: 1 },
    });
    return isAllowed;
  }

  function show(view, url, html) {
    // The page is stored before the events go out, so a handler that reads the view's text gets
    // the new page.
    Object.assign(pages.get(view.tag), { address: url, html });
    app.screen.emitEvent(view, 'LoadingStart', { url, loading: true });
    app.screen.emitEvent(view, 'LoadingFinish', { url, loading: false });
  }

  async function load(view, url, body) {
    try {
      // Redirects are handled by hand, so that each new address goes through follow and the app is
      // asked about it. The body isn't passed on, so a redirect after a POST is loaded with GET.
      const reply = await app.send(url, {
        method: body ? 'POST' : 'GET',
        body,
        redirect: 'manual',
      });
      const next = reply.headers.get('location');
      if (next) follow(view, { to: new URL(next, url) });
      else show(view, url, reply.bytes.toString());
    } catch ({ message }) {
      // A failed request leaves the stored page as it was.
      app.screen.emitEvent(view, 'LoadingError', { url, code: -2, description: message });
    }
  }

  /** Android posts forms without asking the app first. */
  function follow(view, { to, body }) {
    if (body || isAllowedByApp(view, to.href)) load(view, to.href, body);
  }

  return {
    module: {
      shouldStartLoadWithLockIdentifier(allowed) {
        isAllowed = allowed;
      },
    },
    view: {
      onUpdate(view) {
        const { uri, html, baseUrl = 'about:blank' } = view.props.newSource ?? {};
        const source = html ?? uri;
        // An update with an unchanged source must not load the page again, or the member would
        // lose the page reached by following links.
        if (pages.get(view.tag)?.source === source) return;
        // Stored before loading starts, so that another update during the request finds the source
        // and returns above.
        pages.set(view.tag, { source, html: '' });
        if (html === undefined) load(view, uri);
        else show(view, baseUrl, html);
      },
    },
    text: (view) => textOf(pages.get(view.tag)?.html ?? ''),
    // A view without a page gives an empty list; the absent address does no harm, because there is
    // no link to resolve against it.
    links: (view) => linksIn(pages.get(view.tag) ?? { html: '' }),
    follow,
  };
}
