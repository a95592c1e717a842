// Mocks of the phone's native modules, under the names by which libraries look for them. A module
// that is not listed returns nothing. `phone` survives a restart of the app, `app` doesn't.
import { randomBytes, randomUUID } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';

/** Returns an object that creates each missing member when it is first used. */
export const mockMissing = (own, other) =>
  new Proxy(own, {
    get(_, name) {
      if (typeof name !== 'symbol' && name !== 'then') own[name] ??= other(name);
      return own[name];
    },
    has: () => true,
  });

/** Accepts any call and any property, for libraries whose native part only animates. */
const anything = (app, own = {}) =>
  new Proxy(function double() {}, {
    get(target, name) {
      if (typeof name === 'symbol' || name === 'then') return undefined;
      if (name === 'prototype') return target.prototype;
      own[name] ??= anything(app);
      return own[name];
    },
    has: () => true,
    apply: () => app.own({}),
  });

const absent =
  /(Flags|Performance|Observer|Callbacks)Cxx$|^(EXDevLauncher|ExpoUpdates|NativeUnimoduleProxy|NativeModulesProxy)$/;

const permission = (granted) => ({ granted, status: granted ? 'granted' : 'denied' });

const pngStart = Buffer.from([0x89, 0x50, 0x4e, 0x47]);
const jpegStart = Buffer.from([0xff, 0xd8, 0xff, 0xe0]);

const isPicture = (bytes) =>
  [pngStart, jpegStart].some((start) => bytes.subarray(0, 3).equals(start.subarray(0, 3)));

/** React Native's own modules, and those of libraries with the same module system. */
function reactNativeModules(phone, app) {
  const constants = (values) => ({ getConstants: () => app.own(values) });
  const frame = { x: 0, y: 0, width: phone.width, height: 844 };
  const window = { width: frame.width * 3, height: frame.height * 3, scale: 3, fontScale: 1 };
  const insets = { top: 24, right: 0, bottom: 16, left: 0 };
  const reactNativeVersion = { major: 0, minor: 86, patch: 0, prerelease: null };
  const keys = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };

  const picker = {
    open: ({ value, minimumDate, maximumDate, dialogButtons }) =>
      new Promise((answer) => {
        const cancel = () => answer({ action: 'dismissedAction' });
        const set = (timestamp = value) => answer({ action: 'dateSetAction', timestamp });
        const buttons = { CANCEL: cancel, [dialogButtons.positive.label]: set };
        // The date picker uses 1970 as the first day if only the last day is set.
        const first = minimumDate ?? (maximumDate === undefined ? undefined : 0);
        app.dialog = { texts: [], buttons, cancel, picker: { minimumDate: first, maximumDate } };
      }),
    async dismiss() {
      if (app.dialog?.picker) app.dialog = undefined;
    },
  };

  return {
    PlatformConstants: constants({ Version: 34, reactNativeVersion, uiMode: 'normal' }),
    DeviceInfo: constants({
      Dimensions: { windowPhysicalPixels: window, screenPhysicalPixels: window },
    }),
    SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
    I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
    StatusBarManager: constants({ HEIGHT: insets.top }),
    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets, frame } }),
    AppState: {
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (give) => give({ app_state: app.state }),
    },
    AccessibilityInfo: { isReduceMotionEnabled: (give) => give(true) },
    DialogManagerAndroid: {
      ...constants({ buttonClicked: 'clicked', dismissed: 'dismissed', ...keys }),
      showAlert(alert, _fail, answer) {
        // React Native loses alerts that open while the app is in the background, so this mock
        // does, too.
        if (app.state !== 'active') return;
        const buttons = Object.entries(keys)
          .filter(([place]) => alert[place])
          .map(([place, key]) => [alert[place], () => answer('clicked', key)]);
        app.dialog = {
          texts: [alert.title, alert.message],
          buttons: Object.fromEntries(buttons),
          cancel: alert.cancelable ? () => answer('dismissed') : undefined,
        };
      },
    },
    ExceptionsManager: {
      reportException: ({ message }) =>
        / feature flag |getViewManagerConfig/.test(message) || app.fault(message),
    },
    NativeMicrotasksCxx: { queueMicrotask: (work) => queueMicrotask(() => app.guard(work)) },
    NativeDOMCxx: app.screen.measures,
    NativeAnimatedModule: {
      // Like timers, animations stop while the app is in the background.
      startAnimatingNode: (_id, _node, _how, end) =>
        app.clock.timers.requestAnimationFrame(() => end({ finished: true })),
    },
    IntentAndroid: {
      getInitialURL: async () => null,
      canOpenURL: async () => phone.opensLinks,
      async openURL(address) {
        if (!phone.opensLinks) throw app.error('No app for this link');
        // Android opens no link for an app in the background, and reports no error.
        if (app.state === 'active') phone.openedLinks.push(address);
      },
    },
    ShareModule: {
      async share({ message }) {
        phone.shared = message;
        return { action: 'sharedAction' };
      },
    },
    RNCDatePicker: picker,
    RNCTimePicker: picker,
    RNCWebViewModule: app.webViews.module,
    RNViewShot: {
      captureRef: async (_view, { result }) =>
        result === 'data-uri'
          ? `data:image/png;base64,${pngStart.toString('base64')}`
          : phone.keep('', pngStart),
      releaseCapture: (uri) => phone.files.delete(uri),
    },
    RNShare: {
      isBase64File: async (url) => url.startsWith('data:'),
      async open({ url, message, useInternalStorage }) {
        const [head, data] = url.split(',');
        // The library for sharing finds only data URIs, and only with `useInternalStorage`.
        if (head !== 'data:image/png;base64' || !useInternalStorage)
          throw app.error('No such file');
        phone.keep('Download', Buffer.from(data, 'base64'));
        phone.shared = `picture: ${message}`;
        return { success: true, message: 'OK' };
      },
    },
    NitroModules: {
      install() {
        app.global.NitroModulesProxy = nitro(phone, app);
      },
    },
  };
}

function nitro({ texts, keys }, app) {
  const file = {
    set: (key, text) => texts.set(key, text),
    getString: (key) => texts.get(key),
    remove: (key) => texts.delete(key),
  };
  const factory = anything(app, {
    /** The storage library also opens a file without a key, but then the file isn't encrypted. */
    createMMKV({ encryptionKey }) {
      if (![...keys.values()].includes(encryptionKey))
        throw app.error('The secure store has no such key');
      return mockMissing(file, () => () => {});
    },
  });
  return anything(app, {
    createHybridObject: (name) => (name === 'MMKVFactory' ? factory : anything(app)),
    isHybridObject: () => false,
    box: (value) => ({ unbox: () => value }),
  });
}

function expoModules(phone, app, Shared) {
  const read = (uri) => {
    if (!phone.files.has(uri)) throw app.error(`There is no file ${uri}`);
    return phone.files.get(uri);
  };

  const choose = () =>
    new Promise((answer) => {
      app.takeFile = ({ name, mimeType, buffer }) => {
        const uri = phone.keep('ImagePicker', buffer);
        const width = isPicture(buffer) ? 800 : -1;
        answer({ assets: [{ uri, fileName: name, mimeType, width }] });
      };
    });

  const image = {
    width: 800,
    height: 600,
    saveAsync: async () => ({ uri: phone.keep('ImageManipulator', jpegStart) }),
  };
  const camera = async () => permission(phone.hasCamera);

  const place = async () => permission(Boolean(phone.position));
  const watchers = new Set();
  const locate = async () => {
    if (!phone.position) throw app.error('Not authorized to use location services');
    return app.own({ coords: phone.position });
  };

  return {
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key) => phone.keys.get(key) ?? null,
      setValueWithKeyAsync: async (value, key) => phone.keys.set(key, value),
    },
    ExpoCrypto: { getRandomValues: (list) => list.set(randomBytes(list.length)), randomUUID },
    ExpoApplication: { androidId: phone.id, nativeApplicationVersion: '19.41.0' },
    // The phone's IP address can't be read, as in the browser, so flows expect the same on both.
    ExpoNetwork: {
      async getIpAddressAsync() {
        throw app.error('Wi-Fi information could not be acquired');
      },
    },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoFetchModule: {
      NativeRequest: class extends Shared {
        stop = new AbortController();
        constructor(response) {
          super();
          this.response = response;
        }
        cancel() {
          this.stop.abort();
        }
        async start(url, { method, headers }, body) {
          const { signal } = this.stop;
          const sent = { method, headers, body: body ? Buffer.from(body) : undefined, signal };
          const { status, bytes, headers: received } = await app.send(url, sent);
          const text = async () => bytes.toString();
          const facts = { status, statusText: '', url, _rawHeaders: [...received], text };
          for (const [name, value] of Object.entries(facts))
            Object.defineProperty(this.response, name, { value });
        }
      },
    },
    ExponentImagePicker: {
      requestCameraPermissionsAsync: async () => permission(true),
      launchImageLibraryAsync: choose,
      launchCameraAsync: choose,
    },
    ExpoImageManipulator: {
      manipulate: (uri) => ({
        async renderAsync() {
          if (!isPicture(read(uri))) throw app.error('This is no picture');
          // Compressing a picture takes a moment on a phone, in which the member may press another
          // button.
          await sleep(300);
          return image;
        },
      }),
    },
    ExpoCamera: {
      requestCameraPermissionsAsync: camera,
      getCameraPermissionsAsync: camera,
      ViewPrototypes: {
        ExpoCamera: { takePicture: async () => ({ uri: phone.keep('Camera', jpegStart) }) },
      },
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: place,
      requestForegroundPermissionsAsync: place,
      getCurrentPositionAsync: locate,
      getLastKnownPositionAsync: locate,
      addListener(_event, watcher) {
        watchers.add(watcher);
        return { remove: () => watchers.delete(watcher) };
      },
      async watchPositionImplAsync(watchId) {
        const location = await locate();
        for (const watcher of watchers) app.later(() => watcher({ watchId, location }));
      },
    },
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      FileSystemDirectory: class extends Shared {
        constructor(uri) {
          super();
          this.uri = uri;
        }
        validatePath() {}
        get files() {
          return [...phone.files.keys()].filter((uri) => uri.startsWith(`${this.uri}/`));
        }
        get exists() {
          return this.files.length > 0;
        }
        delete() {
          if (!this.exists) throw app.error(`There is no folder ${this.uri}`);
          for (const uri of this.files) phone.files.delete(uri);
        }
      },
      pickFileAsync: async () => (await choose()).assets[0],
      FileSystemFile: class extends Shared {
        constructor(uri) {
          super();
          this.uri = uri;
          this.bytes = async () => app.global.Uint8Array.from(read(uri));
        }
        delete() {
          if (!phone.files.delete(this.uri)) throw app.error(`There is no file ${this.uri}`);
        }
        validatePath() {}
      },
    },
    ExpoMediaLibraryNext: {
      Asset: class extends Shared {
        static create = async (uri) => phone.gallery.push(read(uri));
      },
    },
    ExpoClipboard: {
      getStringAsync: async () => phone.clipboard,
      async setStringAsync(text) {
        phone.clipboard = text;
        return true;
      },
    },
  };
}

/** The globals through which the app finds native modules. */
export function nativeSide(phone, app) {
  class Shared {
    addListener = () => ({ remove() {} });
    release() {}
  }
  const ofReactNative = reactNativeModules(phone, app);
  const ofExpo = expoModules(phone, app, Shared);

  const modules = mockMissing({}, (name) =>
    absent.test(name)
      ? null
      : mockMissing({ getConstants: () => ({}), ...ofReactNative[name] }, () => () => {}),
  );
  const expoModule = (name) =>
    mockMissing(Object.assign(new Shared(), ofExpo[name]), (part) =>
      /^[A-Z]/.test(part) ? class extends Shared {} : async () => {},
    );

  return {
    nativeModuleProxy: modules,
    __turboModuleProxy: (name) => modules[name],
    expo: {
      EventEmitter: Shared,
      SharedObject: Shared,
      SharedRef: Shared,
      NativeModule: Shared,
      modules: mockMissing({}, (name) => (absent.test(name) ? null : expoModule(name))),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
    __workletsModuleProxy: anything(app),
    __reanimatedModuleProxy: anything(app, { getSettledUpdates: () => [] }),
  };
}
