// Mocks of the phone's native modules, under the names by which libraries look for them. Functions
// that are not listed do nothing. `phone` survives a restart of the app, `app` doesn't.
import { randomBytes, randomUUID } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';

/** Returns an object that creates each missing property when it is first used. */
export const mockMissing = (mocks, createMock) =>
  new Proxy(mocks, {
    get(_, name) {
      if (typeof name !== 'symbol' && name !== 'then') mocks[name] ??= createMock(name);
      return mocks[name];
    },
    has: () => true,
  });

/** Accepts any call and any property, for libraries that only need a native part for animations. */
const acceptAnything = (app, mocks = {}) =>
  new Proxy(function mock() {}, {
    get(target, name) {
      if (typeof name === 'symbol' || name === 'then') return undefined;
      if (name === 'prototype') return target.prototype;
      mocks[name] ??= acceptAnything(app);
      return mocks[name];
    },
    has: () => true,
    apply: () => app.toAppData({}),
  });

const missingModules =
  /(Flags|Performance|Observer|Callbacks)Cxx$|^(EXDevLauncher|ExpoUpdates|NativeUnimoduleProxy|NativeModulesProxy)$/;

const permission = (granted) => ({ granted, status: granted ? 'granted' : 'denied' });

const pngStart = Buffer.from([0x89, 0x50, 0x4e, 0x47]);
const jpegStart = Buffer.from([0xff, 0xd8, 0xff, 0xe0]);

const isPicture = (bytes) =>
  [pngStart, jpegStart].some((start) => bytes.subarray(0, 3).equals(start.subarray(0, 3)));

/** React Native's own modules, and those of libraries with the same module system. */
function reactNativeModules(phone, app) {
  const constants = (values) => ({ getConstants: () => app.toAppData(values) });
  const screenFrame = { x: 0, y: 0, width: phone.width, height: 844 };
  const window = {
    width: screenFrame.width * 3,
    height: screenFrame.height * 3,
    scale: 3,
    fontScale: 1,
  };
  const insets = { top: 24, right: 0, bottom: 16, left: 0 };
  const reactNativeVersion = { major: 0, minor: 86, patch: 0, prerelease: null };
  const buttonIds = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };

  const picker = {
    open: ({ value, minimumDate, maximumDate, dialogButtons }) =>
      new Promise((resolve) => {
        const cancel = () => resolve({ action: 'dismissedAction' });
        const set = (timestamp = value) => resolve({ action: 'dateSetAction', timestamp });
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
    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets, frame: screenFrame } }),
    AppState: {
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (callback) => callback({ app_state: app.state }),
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: (callback) => callback(true),
      isTouchExplorationEnabled: (callback) => callback(false),
    },
    DialogManagerAndroid: {
      ...constants({ buttonClicked: 'clicked', dismissed: 'dismissed', ...buttonIds }),
      showAlert(alert, _fail, resolve) {
        // React Native loses alerts that open while the app is in the background, so this mock
        // does, too.
        if (app.state !== 'active') return;
        const buttons = Object.entries(buttonIds)
          .filter(([button]) => alert[button])
          .map(([button, id]) => [alert[button], () => resolve('clicked', id)]);
        app.dialog = {
          texts: [alert.title, alert.message],
          buttons: Object.fromEntries(buttons),
          cancel: alert.cancelable ? () => resolve('dismissed') : undefined,
        };
      },
    },
    ExceptionsManager: {
      reportException: ({ message }) =>
        / feature flag |getViewManagerConfig/.test(message) || app.reportError(message),
    },
    NativeMicrotasksCxx: { queueMicrotask: (work) => queueMicrotask(() => app.run(work)) },
    NativeDOMCxx: app.screen.measurements,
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
          : phone.saveFile('', pngStart),
      releaseCapture: (uri) => phone.files.delete(uri),
    },
    RNShare: {
      isBase64File: async (url) => url.startsWith('data:'),
      async open({ url, message, useInternalStorage }) {
        const [head, data] = url.split(',');
        // The library for sharing finds only data URIs, and only with `useInternalStorage`.
        if (head !== 'data:image/png;base64' || !useInternalStorage)
          throw app.error('No such file');
        phone.saveFile('Download', Buffer.from(data, 'base64'));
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

function nitro({ storage, secureStore }, app) {
  const file = {
    set: (key, text) => storage.set(key, text),
    getString: (key) => storage.get(key),
    remove: (key) => storage.delete(key),
  };
  const factory = acceptAnything(app, {
    /** Without a key, the real library would store data unencrypted, so this mock refuses. */
    createMMKV({ encryptionKey }) {
      if (![...secureStore.values()].includes(encryptionKey))
        throw app.error('The secure store has no such key');
      return mockMissing(file, () => () => {});
    },
  });
  return acceptAnything(app, {
    createHybridObject: (name) => (name === 'MMKVFactory' ? factory : acceptAnything(app)),
    isHybridObject: () => false,
    box: (value) => ({ unbox: () => value }),
  });
}

function expoModules(phone, app, SharedObject) {
  const readFile = (uri) => {
    if (!phone.files.has(uri)) throw app.error(`There is no file ${uri}`);
    return phone.files.get(uri);
  };

  const pickFile = () =>
    new Promise((resolve) => {
      app.chooseFile = ({ name, mimeType, buffer }) => {
        const uri = phone.saveFile('ImagePicker', buffer);
        const width = isPicture(buffer) ? 800 : -1;
        resolve({ assets: [{ uri, fileName: name, mimeType, width }] });
      };
    });

  const image = {
    width: 800,
    height: 600,
    saveAsync: async () => ({ uri: phone.saveFile('ImageManipulator', jpegStart) }),
  };
  const cameraPermission = async () => permission(phone.hasCamera);

  const locationPermission = async () => permission(Boolean(phone.position));
  const watchers = new Set();
  const getLocation = async () => {
    if (!phone.position) throw app.error('Not authorized to use location services');
    return app.toAppData({ coords: phone.position });
  };

  return {
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key) => phone.secureStore.get(key) ?? null,
      setValueWithKeyAsync: async (value, key) => phone.secureStore.set(key, value),
    },
    ExpoCrypto: { getRandomValues: (list) => list.set(randomBytes(list.length)), randomUUID },
    ExpoApplication: { androidId: phone.id, nativeApplicationVersion: '19.41.0' },
    // Browsers can't read the IP address. Neither can this mock, so that one test fits both.
    ExpoNetwork: {
      async getIpAddressAsync() {
        throw app.error('Wi-Fi information could not be acquired');
      },
    },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoFetchModule: {
      NativeRequest: class extends SharedObject {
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
          const request = { method, headers, body: body ? Buffer.from(body) : undefined, signal };
          const { status, bytes, headers: received } = await app.send(url, request);
          const text = async () => bytes.toString();
          const properties = { status, statusText: '', url, _rawHeaders: [...received], text };
          for (const [name, value] of Object.entries(properties))
            Object.defineProperty(this.response, name, { value });
        }
      },
    },
    ExponentImagePicker: {
      requestCameraPermissionsAsync: async () => permission(true),
      launchImageLibraryAsync: pickFile,
      launchCameraAsync: pickFile,
    },
    ExpoImageManipulator: {
      manipulate: (uri) => ({
        async renderAsync() {
          if (!isPicture(readFile(uri))) throw app.error('This is no picture');
          // Compressing a picture takes a moment on a phone, in which the member may press another
          // button.
          await sleep(300);
          return image;
        },
      }),
    },
    ExpoCamera: {
      requestCameraPermissionsAsync: cameraPermission,
      getCameraPermissionsAsync: cameraPermission,
      ViewPrototypes: {
        ExpoCamera: { takePicture: async () => ({ uri: phone.saveFile('Camera', jpegStart) }) },
      },
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: locationPermission,
      requestForegroundPermissionsAsync: locationPermission,
      getCurrentPositionAsync: getLocation,
      getLastKnownPositionAsync: getLocation,
      addListener(_event, watcher) {
        watchers.add(watcher);
        return { remove: () => watchers.delete(watcher) };
      },
      async watchPositionImplAsync(watchId) {
        const location = await getLocation();
        for (const watcher of watchers) app.runLater(() => watcher({ watchId, location }));
      },
    },
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      FileSystemDirectory: class extends SharedObject {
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
      pickFileAsync: async () => (await pickFile()).assets[0],
      FileSystemFile: class extends SharedObject {
        constructor(uri) {
          super();
          this.uri = uri;
          this.bytes = async () => app.global.Uint8Array.from(readFile(uri));
        }
        delete() {
          if (!phone.files.delete(this.uri)) throw app.error(`There is no file ${this.uri}`);
        }
        validatePath() {}
      },
    },
    ExpoMediaLibraryNext: {
      Asset: class extends SharedObject {
        static create = async (uri) => phone.gallery.push(readFile(uri));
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
export function nativeGlobals(phone, app) {
  class SharedObject {
    addListener = () => ({ remove() {} });
    release() {}
  }
  const reactNative = reactNativeModules(phone, app);
  const expo = expoModules(phone, app, SharedObject);

  const modules = mockMissing({}, (name) =>
    missingModules.test(name)
      ? null
      : mockMissing({ getConstants: () => ({}), ...reactNative[name] }, () => () => {}),
  );
  const expoModule = (name) =>
    mockMissing(Object.assign(new SharedObject(), expo[name]), (part) =>
      /^[A-Z]/.test(part) ? class extends SharedObject {} : async () => {},
    );

  return {
    nativeModuleProxy: modules,
    __turboModuleProxy: (name) => modules[name],
    expo: {
      EventEmitter: SharedObject,
      SharedObject,
      SharedRef: SharedObject,
      NativeModule: SharedObject,
      modules: mockMissing({}, (name) => (missingModules.test(name) ? null : expoModule(name))),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
    __workletsModuleProxy: acceptAnything(app),
    __reanimatedModuleProxy: acceptAnything(app, { getSettledUpdates: () => [] }),
  };
}
