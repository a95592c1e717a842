// Doubles of the phone's native side, so that the Android app itself runs in Node.js. They answer
// what the app asks as a phone would, keep what it draws, and send it touches and typed text.
import { randomBytes, randomUUID } from 'node:crypto';

const nodeFetch = fetch;
const tick = process.nextTick;

/** What went wrong so far; nothing of it may. */
export const faults = [];
/** Alerts that the phone has shown. */
export const alerts = [];
/** What outlives a restart. */
const saved = { keys: {}, texts: {} };

/** The views on the screen. */
let drawn = [];
let tell = () => {};
const callables = {};
let isInSight = true;

/** Answers to everything, for libraries whose native half only moves things. */
const anything = (own = {}, answer = () => ({})) =>
  new Proxy(function double() {}, {
    get(target, name) {
      if (typeof name === 'symbol' || name === 'then') return undefined;
      if (name === 'prototype') return target.prototype;
      own[name] ??= anything({}, answer);
      return own[name];
    },
    has: () => true,
    apply: answer,
  });

const window = { width: 1080, height: 2340, scale: 3, fontScale: 1, densityDpi: 480 };
const frame = { x: 0, y: 0, width: 360, height: 780 };
const insets = { top: 24, right: 0, bottom: 16, left: 0 };
const version = { major: 0, minor: 86, patch: 0, prerelease: null };

const constants = {
  PlatformConstants: { Version: 34, reactNativeVersion: version, uiMode: 'normal' },
  DeviceInfo: { Dimensions: { windowPhysicalPixels: window, screenPhysicalPixels: window } },
  SourceCode: { scriptURL: 'assets://index.android.bundle' },
  AppState: { initialAppState: 'active' },
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true },
  StatusBarManager: { HEIGHT: 24 },
  DialogManagerAndroid: { buttonClicked: 'clicked', dismissed: 'dismissed', buttonPositive: -1 },
  RNCSafeAreaContext: { initialWindowMetrics: { insets, frame } },
};

const reactNative = {
  AppState: {
    getCurrentAppState: (give) => give({ app_state: isInSight ? 'active' : 'background' }),
  },
  AccessibilityInfo: { isReduceMotionEnabled: (give) => give(false) },
  DialogManagerAndroid: {
    // React Native loses an alert that comes while the app is out of sight.
    showAlert({ title, message }, _fail, answer) {
      if (!isInSight) return;
      alerts.push(`${title}: ${message}`);
      setTimeout(() => answer('clicked', -1));
    },
  },
  ExceptionsManager: {
    reportException: ({ message }) =>
      / feature flag |getViewManagerConfig/.test(message) || faults.push(message),
  },
  NativeMicrotasksCxx: { queueMicrotask: (work) => tick(work) },
  NitroModules: {
    install() {
      globalThis.NitroModulesProxy = nitro;
    },
  },
};
const absent =
  /(Flags|Performance|Observer|Callbacks)Cxx$|^(EXDevLauncher|ExpoUpdates|NativeUnimoduleProxy|NativeModulesProxy)$/;

const once = (make) => {
  const made = {};
  return (name) => {
    made[name] ??= make(name);
    return made[name];
  };
};

const open = (own, other) =>
  new Proxy(own, {
    get: (_, name) => {
      if (typeof name !== 'symbol' && name !== 'then') own[name] ??= other(name);
      return own[name];
    },
  });

const nativeModule = once((name) => {
  if (absent.test(name) && !reactNative[name]) return null;
  return open({ getConstants: () => constants[name] ?? {}, ...reactNative[name] }, () => () => {});
});

class Shared {
  addListener = () => ({ remove() {} });
  release() {}
}

/** The native half of Expo's fetch; requests really go out. */
class NativeRequest extends Shared {
  constructor(response) {
    super();
    this.response = response;
  }
  async start(address, { method, headers }, body) {
    const reply = await nodeFetch(String(address), { method, headers, body: body ?? undefined });
    const text = await reply.text();
    const { status } = reply;
    const facts = { status, statusText: '', url: reply.url, _rawHeaders: [...reply.headers] };
    for (const [name, value] of Object.entries({ ...facts, text: async () => text }))
      Object.defineProperty(this.response, name, { value });
  }
}

const picture = { uri: 'file:///cache/photo.png', fileName: 'photo.png', mimeType: 'image/png' };
const image = { width: 800, height: 600, saveAsync: async () => ({ uri: picture.uri }) };

const expo = {
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key) => saved.keys[key] ?? null,
    async setValueWithKeyAsync(value, key) {
      saved.keys[key] = value;
    },
  },
  ExpoCrypto: { getRandomBytes: (count) => new Uint8Array(randomBytes(count)), randomUUID },
  ExpoApplication: { androidId: 'phone', nativeApplicationVersion: '19.41.0' },
  ExpoNetwork: { getIpAddressAsync: async () => '10.0.2.15' },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoFetchModule: { NativeRequest },
  ExponentImagePicker: { launchImageLibraryAsync: async () => ({ assets: [picture] }) },
  ExpoImageManipulator: { manipulate: () => ({ renderAsync: async () => image }) },
  FileSystem: {
    FileSystemFile: class extends Shared {
      validatePath() {}
      bytes = async () => new Uint8Array([0x89, 0x50, 0x4e, 0x47]);
    },
  },
};
const expoModule = once((name) =>
  absent.test(name)
    ? null
    : open(Object.assign(new Shared(), expo[name]), (part) =>
        /^[A-Z]/.test(part) ? class extends Shared {} : async () => {},
      ),
);

const texts = open(
  {
    set(key, text) {
      saved.texts[key] = text;
    },
    getString: (key) => saved.texts[key],
  },
  () => () => {},
);
const nitro = anything({
  createHybridObject: (name) =>
    name === 'MMKVFactory' ? anything({ createMMKV: () => texts }) : anything(),
  isHybridObject: () => false,
  box: (value) => ({ unbox: () => value }),
});

/** The tree of native views. */
const view = (tag, kind, _root, props, owner, children = []) =>
  new Proxy({ tag, kind, props: props ?? {}, owner, children }, { has: () => true });
const again = (old, children, props) =>
  view(old.tag, old.kind, 0, { ...old.props, ...props }, old.owner, children);
const fabric = {
  createNode: view,
  cloneNode: (old) => again(old, old.children),
  cloneNodeWithNewChildren: (old, children = []) => again(old, children),
  cloneNodeWithNewProps: (old, props) => again(old, old.children, props),
  cloneNodeWithNewChildrenAndProps: (old, props) => again(old, [], props),
  appendChild: (parent, child) => parent.children.push(child) && parent,
  createChildSet: () => [],
  appendChildToSet: (set, child) => set.push(child),
  registerEventHandler: (handler) => {
    tell = handler;
  },
};

/** What Node.js has and the phone's engine has not: it would hide a fault. */
const unknown =
  'fetch Headers Request Response FormData Blob File URL URLSearchParams AbortController AbortSignal Event EventTarget WebSocket navigator crypto structuredClone localStorage performance TextDecoder btoa atob MessageChannel BroadcastChannel DOMException';

const started = performance.now();
const surroundings = {
  global: globalThis,
  RN$Bridgeless: true,
  RN$registerCallableModule: (name, give) => {
    callables[name] = give;
  },
  nativePerformanceNow: () => Date.now() - started,
  nativeLoggingHook() {},
  nativeModuleProxy: open({}, nativeModule),
  __turboModuleProxy: nativeModule,
  requestAnimationFrame: (work) => setTimeout(() => work(Date.now()), 16),
  cancelAnimationFrame: clearTimeout,
  nativeRuntimeScheduler: open(
    {
      unstable_scheduleCallback(_priority, work) {
        const task = { work };
        setTimeout(() => {
          while (typeof task.work === 'function') task.work = task.work(false);
        });
        return task;
      },
      unstable_cancelCallback(task) {
        task.work = undefined;
      },
      unstable_now: () => Date.now(),
    },
    () => () => 0,
  ),
  expo: {
    EventEmitter: Shared,
    SharedObject: Shared,
    SharedRef: Shared,
    NativeModule: Shared,
    modules: open({}, expoModule),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  },
  NitroModulesProxy: undefined,
  __workletsModuleProxy: anything(),
  __reanimatedModuleProxy: anything({ getSettledUpdates: () => [] }),
};

const noteFault = (error) => faults.push(error?.stack ?? error);

/** Starts the app, or starts it anew with what it saved; `site` is the stand-in server's address. */
export function start(run, site) {
  for (const name of unknown.split(' ')) delete globalThis[name];
  const screen = [];
  drawn = screen;
  // An app that was ended draws no more.
  const completeRoot = (_root, views) => screen.splice(0, screen.length, ...views);
  const nativeFabricUIManager = open({ ...fabric, completeRoot }, () => () => {});
  Object.assign(globalThis, surroundings, { nativeFabricUIManager, location: { origin: site } });
  process.on('uncaughtException', noteFault).on('unhandledRejection', noteFault);
  run();
  callables.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {} });
}

/** The member turns to another app, or comes back. */
export function turn(state) {
  isInSight = state === 'active';
  callables.RCTDeviceEventEmitter().emit('appStateDidChange', { app_state: state });
}

const all = (views) => views.flatMap((each) => [each, ...all(each.children)]);
const wordsOf = (views) =>
  all(views)
    .map(({ props }) => props.text)
    .filter((text) => typeof text === 'string')
    .join(' ');

/** All that is written on the screen. */
export const words = () => wordsOf(drawn);

function find(label, has) {
  const found = all(drawn).findLast(
    (each) => has(each) && [each.props.accessibilityLabel, wordsOf(each.children)].includes(label),
  );
  if (!found) throw new Error(`"${label}" is not on the screen:\n${words()}`);
  return found;
}

export function type(label, text) {
  const field = find(label, ({ kind }) => kind === 'AndroidTextInput');
  tell(field.owner, 'topChange', { text, eventCount: 1 });
}

export const press = (label) =>
  tell(
    find(label, ({ props }) => props.accessible !== false && props.focusable).owner,
    'topClick',
    {},
  );
