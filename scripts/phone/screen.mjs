// The tree of native views: stores what the app renders and sends it touch, text and scroll events.
// There is no layout: a view without a size in its style is as large as a list or a row.

const heights = { list: 600, row: 48 };

const all = (views, found = []) => {
  for (const view of views) {
    found.push(view);
    all(view.children, found);
  }
  return found;
};

/** Libraries recognise a native object by asking for a property, so claim to have every one. */
const claims = { has: () => true };
const native = (view) => new Proxy(view, claims);

/** Finds rows by the `index` that a list passes to its cells. */
const isRow = ({ owner }) =>
  [owner, owner.return?.return].some((each) => typeof each?.memoizedProps?.index === 'number');

const takesText = ({ kind }) =>
  /^(RCTText|RCTVirtualText|RCTSelectableText|AndroidTextInput)$/.test(kind);

/**
 * A tree of native views. `kinds` has the views with a behaviour of their own: `{ opened(view),
 * drawn(view), ...commands }`.
 */
export function createScreen({ width, fault, later, own }, kinds) {
  let roots = [];
  let byTag = new Map();
  let parents = new Map();
  let dispatch;
  let focused;
  let changes = 0;
  const offsets = new Map();

  const emitEvent = (view, event, facts = {}) =>
    dispatch(view.owner, `top${event}`, own({ target: view.tag, ...facts }));

  function sizeOf(view) {
    const { props } = view;
    const given = (length, otherwise) => (typeof length === 'number' ? length : otherwise);
    return {
      width: given(props.width, width),
      height: given(props.height, isRow(view) ? heights.row : heights.list),
    };
  }

  function focus(view) {
    if (focused?.tag === view?.tag) return;
    if (focused && byTag.has(focused.tag)) emitEvent(focused, 'Blur');
    focused = view;
    if (view) emitEvent(view, 'Focus');
  }

  function scrollTo(view, x, y) {
    const size = sizeOf(view);
    const inside = all(byTag.get(view.tag)?.children ?? []);
    const height = Math.max(size.height, ...inside.map((each) => sizeOf(each).height));
    const contentOffset = { x, y: Math.max(Math.min(y, height - size.height), 0) };
    offsets.set(view.tag, contentOffset.y);
    emitEvent(view, 'Scroll', {
      contentOffset,
      contentSize: { ...size, height },
      layoutMeasurement: size,
      velocity: { x: 0, y: 0 },
    });
  }

  const commands = {
    focus,
    blur: (view) => focused?.tag === view.tag && focus(undefined),
    scrollTo,
    scrollToEnd: (view) => scrollTo(view, 0, Number.POSITIVE_INFINITY),
  };

  function show(views) {
    const before = byTag;
    roots = views;
    byTag = new Map();
    parents = new Map();
    for (const view of all(views)) {
      byTag.set(view.tag, view);
      for (const child of view.children) parents.set(child.tag, view);
      const { opened, drawn } = kinds[view.kind] ?? {};
      if (drawn) later(() => drawn(view));
      if (before.has(view.tag)) continue;
      if (opened) later(() => opened(view));
      if (view.props.autoFocus) later(() => focus(view));
      if (view.props.onLayout)
        later(() => emitEvent(view, 'Layout', { layout: { x: 0, y: 0, ...sizeOf(view) } }));
    }
  }

  const again = (old, children, props) =>
    native({
      ...old,
      children: [...children],
      props: props ? { ...old.props, ...props } : old.props,
    });

  const measured = (view) => Object.values(sizeOf(byTag.get(view.tag) ?? view));

  const touch = (view, phase) => {
    const place = { pageX: 1, pageY: 1, locationX: 1, locationY: 1 };
    const finger = { identifier: 0, target: view.tag, timestamp: Date.now(), ...place };
    const touches = phase === 'Start' ? [finger] : [];
    emitEvent(view, `Touch${phase}`, { ...finger, touches, changedTouches: [finger] });
  };

  return {
    fabric: {
      createNode: (tag, kind, _root, props, owner) =>
        native({
          tag,
          kind,
          props: props ?? {},
          owner,
          children: [],
        }),
      cloneNodeWithNewChildren: (old, children = []) => again(old, children),
      cloneNodeWithNewProps: (old, props) => again(old, old.children, props),
      cloneNodeWithNewChildrenAndProps: (old, props) => again(old, [], props),
      appendChild(parent, child) {
        // React Native reports a text outside a `Text` only in development.
        if (child.kind === 'RCTRawText' && !takesText(parent))
          fault(`The text "${child.props.text}" stands directly inside a view`);
        parent.children.push(child);
      },
      createChildSet: () => [],
      appendChildToSet: (set, child) => set.push(child),
      completeRoot: (_root, views) => show(views),
      registerEventHandler(handler) {
        dispatch = handler;
      },
      dispatchCommand(view, name, given) {
        const command = kinds[view.kind]?.[name] ?? commands[name];
        if (command) later(() => command(view, ...given));
      },
    },
    measures: {
      measure: (view, give) => give(0, 0, ...measured(view), 0, 0),
      measureInWindow: (view, give) => give(0, 0, ...measured(view)),
      measureLayout: (view, _within, _fail, give) => give(0, 0, ...measured(view)),
      getBoundingClientRect: (view) => [0, 0, ...measured(view)],
    },
    emitEvent,
    touch,
    /** The newest dialog, or the app's window if no dialog is open. */
    front() {
      const dialogs = [...byTag.values()].filter(({ kind }) => kind === 'RCTModalHostView');
      const dialog = dialogs.sort((one, other) => one.tag - other.tag).at(-1);
      return { dialog, views: dialog?.children ?? roots };
    },
    /** The window doesn't shrink for the keyboard, so a field needs a `KeyboardAvoidingView`. */
    isAboveKeyboard({ owner }) {
      let each = owner;
      while (each && each.type?.name !== 'KeyboardAvoidingView') each = each.return;
      return Boolean(each);
    },
    /** The view and its ancestors, from the inside out. */
    withAncestors(view) {
      const chain = [];
      for (let each = view; each; each = parents.get(each.tag)) chain.push(each);
      return chain;
    },
    type(view, text) {
      focus(view);
      changes += 1;
      emitEvent(view, 'Change', {
        text: text.slice(0, view.props.maxLength ?? undefined),
        eventCount: changes,
      });
    },
    /** Scrolls a long list by one page, and from the end back to the start. */
    scrollPage(view) {
      if (view.kind !== 'RCTScrollView' || !all(view.children).some(isRow)) return;
      const from = offsets.get(view.tag) ?? 0;
      scrollTo(view, 0, from + heights.list);
      if (from > 0 && offsets.get(view.tag) === from) scrollTo(view, 0, 0);
    },
    scrollBy: (view, points) => scrollTo(view, 0, (offsets.get(view.tag) ?? 0) + points),
  };
}
