// Runs the Android bundle in its own JavaScript context, without the APIs of Node.js or a browser.
import { randomUUID } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import vm from 'node:vm';
import { phoneBundles } from '../build.mjs';
import { createClock } from './clock.mjs';
import { createMaps } from './maps.mjs';
import { mockMissing, nativeGlobals } from './native.mjs';
import { createScreen } from './screen.mjs';
import { createWebViews } from './webView.mjs';

/** Tests wait at most this many milliseconds for a reply: a slower one is delayed on purpose. */
const maxReplyTime = 200;

/** The text of an error, with only the first line of its stack trace. */
const firstLine = (error) =>
  String(error?.stack ?? error).replace(/\n\s+at (\S+)(?:[^\n]*?(:\d+):\d+)?.*/s, ' (in $1$2)');

let bundle;
function loadBundle() {
  const path = join(phoneBundles, readdirSync(phoneBundles)[0]);
  return new vm.Script(readFileSync(path, 'utf8'), { filename: path });
}

/**
 * The simulated phone, which survives a restart of the app. `site` is the sandbox server's address.
 * @param {import('../../e2e/core/flow').Device & { site: string }} device
 */
export function createPhone(device) {
  const { saved, ...settings } = device;
  const files = new Map();
  return {
    ...settings,
    secureStore: new Map(),
    storage: new Map(saved === undefined ? [] : [['corvane-key', saved]]),
    files,
    saveFile(folder, bytes) {
      const uri = `file:///cache/${folder}/${randomUUID()}`;
      files.set(uri, bytes);
      return uri;
    },
    errors: [],
    gallery: [],
    openedLinks: [],
    clipboard: '',
    shared: undefined,
    opensLinks: true,
    hasCamera: false,
    isOffline: false,
  };
}

export function launch(phone) {
  const global = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  const jsModules = {};
  const requests = new Set();
  const shutdown = new AbortController();
  let pendingTasks = 0;

  const app = {
    global,
    width: phone.width,
    state: 'active',
    /** The phone's alert or picker that is open. */
    dialog: undefined,
    chooseFile: undefined,
    jsModule: (name) => jsModules[name](),
    emit: (event, data) => app.jsModule('RCTDeviceEventEmitter').emit(event, data),
    /**
     * Copies data into the app's own JavaScript context, because libraries refuse objects from
     * outside.
     */
    toAppData: (data) => global.JSON.parse(JSON.stringify(data)),
    error: (message) => new global.Error(message),
    reportError: (error) => shutdown.signal.aborted || phone.errors.push(firstLine(error)),
    run(work) {
      try {
        if (!shutdown.signal.aborted) work();
      } catch (error) {
        app.reportError(error);
      }
    },
    runLater(work) {
      pendingTasks += 1;
      setImmediate(() => {
        pendingTasks -= 1;
        app.run(work);
      });
    },
    /** Sends a real request, but only to the sandbox server. */
    async send(address, { headers = [], signal = shutdown.signal, ...rest }) {
      const request = { since: Date.now() };
      requests.add(request);
      try {
        if (phone.isOffline || !address.startsWith(phone.site)) throw new Error('No such host');
        const reply = await fetch(address, {
          ...rest,
          headers: [...headers, ['x-window', phone.id]],
          signal: AbortSignal.any([signal, shutdown.signal]),
        });
        const bytes = Buffer.from(await reply.arrayBuffer());
        return { status: reply.status, headers: reply.headers, bytes };
      } catch (error) {
        // A closed app must not get any more replies or errors.
        if (shutdown.signal.aborted) await new Promise(() => {});
        throw app.error(error.message);
      } finally {
        requests.delete(request);
      }
    },
    isBusy: () =>
      pendingTasks > 0 || [...requests].some(({ since }) => Date.now() - since < maxReplyTime),
    setState(state) {
      if (app.state === state) return;
      app.state = state;
      // Stop the timers while the app is in the background, as Android does. Replies still arrive.
      app.clock.pause(state !== 'active');
      app.emit('appStateDidChange', { app_state: state });
    },
    close() {
      phone.now = app.clock.now();
      shutdown.abort();
      app.clock.stop();
      process.off('unhandledRejection', reportRejection);
    },
    clock: createClock(phone.now, (work) => app.run(work)),
  };
  const webViews = createWebViews(app);
  const screen = createScreen(app, {
    RNCWebView: webViews.view,
    RNMapsMapView: createMaps(app, (view) => screen.emitEvent(view, 'MapReady')),
  });
  const result = Object.assign(app, { screen, webViews });

  function reportRejection(error, promise) {
    if (promise instanceof global.Promise || promise instanceof Promise) app.reportError(error);
  }
  process.on('unhandledRejection', reportRejection);

  const scheduler = {
    unstable_scheduleCallback(_priority, work) {
      const task = { work };
      app.runLater(() => {
        while (typeof task.work === 'function') task.work = task.work(false);
      });
      return task;
    },
    unstable_cancelCallback(task) {
      task.work = undefined;
    },
    unstable_now: app.clock.now,
  };

  Object.assign(global, app.clock.timers, nativeGlobals(phone, app), {
    global,
    Date: app.clock.dateFor(global.Date),
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
    TextEncoder: class {
      encode = (text) => global.Uint8Array.from(Buffer.from(text));
    },
    atob,
    btoa,
    RN$Bridgeless: true,
    RN$registerCallableModule(name, getModule) {
      jsModules[name] = getModule;
    },
    nativePerformanceNow: app.clock.now,
    __nativeComponentRegistry__hasComponent: () => true,
    nativeLoggingHook() {},
    nativeRuntimeScheduler: mockMissing(scheduler, () => () => 0),
    nativeFabricUIManager: mockMissing(screen.fabric, () => () => {}),
    // Without the setting `sandbox`, the app takes the sandbox server's address from here.
    location: { origin: phone.site },
  });
  bundle ??= loadBundle();
  bundle.runInContext(global);
  app.jsModule('AppRegistry').runApplication('main', { rootTag: 1, initialProps: {} });
  return result;
}
