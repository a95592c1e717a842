// The tree of native views: stores what the app renders and sends it touch, text and scroll events.
// Nothing is laid out: a view without a height in its style gets one of the `heights`.

const heights = { list: 600, row: 48 };

const flatten = (views, found = []) => {
  for (const view of views) {
    found.push(view);
    flatten(view.children, found);
  }
  return found;
};

/** Libraries recognise a native object by asking for a property, so claim to have every one. */
const hasEverything = { has: () => true };
const nativeObject = (view) => new Proxy(view, hasEverything);

/** Whether a view is a row of a list: lists pass an `index` to their rows. */
const isRow = ({ owner }) =>
  [owner, owner.return?.return].some((each) => typeof each?.memoizedProps?.index === 'number');

const canContainText = ({ kind }) =>
  /^(RCTText|RCTVirtualText|RCTSelectableText|AndroidTextInput)$/.test(kind);

/** Each of the `customViews` is `{ onMount(view), onUpdate(view), ...commands }`. */
export function createScreen({ width, reportError, runLater, toAppData }, customViews) {
  let topViews = [];
  let byTag = new Map();
  let parents = new Map();
  let dispatchEvent;
  let focused;
  let eventCount = 0;
  const offsets = new Map();

  const emitEvent = (view, event, data = {}) =>
    dispatchEvent(view.owner, `top${event}`, toAppData({ target: view.tag, ...data }));

  function sizeOf(view) {
    const { props } = view;
    const numberOr = (length, otherwise) => (typeof length === 'number' ? length : otherwise);
    return {
      width: numberOr(props.width, width),
      height: numberOr(props.height, isRow(view) ? heights.row : heights.list),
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
    const children = flatten(byTag.get(view.tag)?.children ?? []);
    const height = Math.max(size.height, ...children.map((each) => sizeOf(each).height));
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

  function render(views) {
    const before = byTag;
    topViews = views;
    byTag = new Map();
    parents = new Map();
    for (const view of flatten(views)) {
      byTag.set(view.tag, view);
      for (const child of view.children) parents.set(child.tag, view);
      const { onMount, onUpdate } = customViews[view.kind] ?? {};
      if (onUpdate) runLater(() => onUpdate(view));
      if (before.has(view.tag)) continue;
      if (onMount) runLater(() => onMount(view));
      if (view.props.autoFocus) runLater(() => focus(view));
      if (view.props.onLayout)
        runLater(() => emitEvent(view, 'Layout', { layout: { x: 0, y: 0, ...sizeOf(view) } }));
    }
  }

  const clone = (old, children, props) =>
    nativeObject({
      ...old,
      children: [...children],
      props: props ? { ...old.props, ...props } : old.props,
    });

  const sizeInOrder = (view) => Object.values(sizeOf(byTag.get(view.tag) ?? view));

  /** `x` and `y` are how far the finger has moved since the touch began. */
  const touch = (view, phase, { x, y } = { x: 0, y: 0 }) => {
    const position = { pageX: 1 + x, pageY: 1 + y, locationX: 1 + x, locationY: 1 + y };
    const finger = { identifier: 0, target: view.tag, timestamp: Date.now(), ...position };
    const touches = phase === 'End' ? [] : [finger];
    emitEvent(view, `Touch${phase}`, { ...finger, touches, changedTouches: [finger] });
  };

  return {
    fabric: {
      createNode: (tag, kind, _root, props, owner) =>
        nativeObject({
          tag,
          kind,
          props: props ?? {},
          owner,
          children: [],
        }),
      cloneNodeWithNewChildren: (old, children = []) => clone(old, children),
      cloneNodeWithNewProps: (old, props) => clone(old, old.children, props),
      cloneNodeWithNewChildrenAndProps: (old, props) => clone(old, [], props),
      appendChild(parent, child) {
        // React Native reports this only in development builds, so this mock reports it itself.
        if (child.kind === 'RCTRawText' && !canContainText(parent))
          reportError(
            `The text "${child.props.text}" must be inside a Text component, not directly inside a view`,
          );
        parent.children.push(child);
      },
      createChildSet: () => [],
      appendChildToSet: (set, child) => set.push(child),
      completeRoot: (_root, views) => render(views),
      registerEventHandler(handler) {
        dispatchEvent = handler;
      },
      dispatchCommand(view, name, args) {
        const command = customViews[view.kind]?.[name] ?? commands[name];
        if (command) runLater(() => command(view, ...args));
      },
    },
    measurements: {
      measure: (view, callback) => callback(0, 0, ...sizeInOrder(view), 0, 0),
      measureInWindow: (view, callback) => callback(0, 0, ...sizeInOrder(view)),
      measureLayout: (view, _within, _fail, callback) => callback(0, 0, ...sizeInOrder(view)),
      getBoundingClientRect: (view) => [0, 0, ...sizeInOrder(view)],
    },
    emitEvent,
    touch,
    /** The newest dialog, or the app's window if no dialog is open. */
    front() {
      const dialogs = [...byTag.values()].filter(({ kind }) => kind === 'RCTModalHostView');
      const dialog = dialogs.sort((one, other) => one.tag - other.tag).at(-1);
      return { dialog, views: dialog?.children ?? topViews };
    },
    /** The window doesn't shrink for the keyboard, so a field needs a `KeyboardAvoidingView`. */
    isAboveKeyboard({ owner }) {
      let current = owner;
      while (current && current.type?.name !== 'KeyboardAvoidingView') current = current.return;
      return Boolean(current);
    },
    /** From the inside out. */
    withAncestors(view) {
      const ancestors = [];
      for (let current = view; current; current = parents.get(current.tag)) ancestors.push(current);
      return ancestors;
    },
    type(view, text) {
      focus(view);
      eventCount += 1;
      emitEvent(view, 'Change', {
        text: text.slice(0, view.props.maxLength ?? undefined),
        eventCount,
      });
    },
    /** Scrolls a long list by one page, and from the end back to the start. */
    scrollPage(view) {
      if (view.kind !== 'RCTScrollView' || !flatten(view.children).some(isRow)) return;
      const offset = offsets.get(view.tag) ?? 0;
      scrollTo(view, 0, offset + heights.list);
      if (offset > 0 && offsets.get(view.tag) === offset) scrollTo(view, 0, 0);
    },
    scrollBy: (view, points) => scrollTo(view, 0, (offsets.get(view.tag) ?? 0) + points),
  };
}
