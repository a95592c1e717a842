// Compares the app's start with that of an empty app that also uses React Navigation and Redux.
// Also measures how long a Redux action and a save take when the store has 1 MB.
import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { register } from 'tsx/esm/api';
import { findBrowser, installBrowser } from './browser.mjs';
import { buildSite } from './build.mjs';
import { root, run } from './run.mjs';

/**
 * Starts per app. More runs make it likelier that one of them is undisturbed.
 */
const runs = 15;
const folder = join(root, '.expo/empty-app');

/**
 * The baseline. Its only text, "Ready", is what `watchForScreen` waits for.
 */
const emptyApp = `
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { useFonts } from 'expo-font';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

const Stack = createStackNavigator();
const store = legacy_createStore((state = {}) => state);
const Screen = () => <Text>Ready</Text>;

function App() {
  useFonts({});
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Screen" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>
  );
}

registerRootComponent(App);
`;

/**
 * The folder lies inside the project and has no `node_modules`, so the lookup of packages climbs
 * up to the project's own.
 */
async function buildEmptyApp() {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const name of ['package.json', 'tsconfig.json', 'public']) {
    cpSync(join(root, name), join(folder, name), { recursive: true });
  }
  // Leave out the Android settings: they name files that the empty app doesn't have.
  const { name, slug, web, experiments } = JSON.parse(readFileSync(join(root, 'app.json'))).expo;
  writeFileSync(
    join(folder, 'app.json'),
    JSON.stringify({ expo: { name, slug, web, experiments } }),
  );
  writeFileSync(join(folder, 'index.ts'), "import './Empty';\n");
  writeFileSync(join(folder, 'Empty.tsx'), emptyApp);
  return run('expo', ['export', '-p', 'web'], { folder });
}

/**
 * Ends the script if a build fails, because the comparison needs both apps.
 */
function exitOnError({ ok, text }) {
  if (ok) return;
  console.error(text);
  process.exit(1);
}

/** Runs in the page. Records when the first text after the splash screen appears. */
function watchForScreen() {
  // Looks once per frame and ignores an empty page and the splash text. `performance.now()` counts
  // from the start of the navigation, so `shownAt` is the whole start time in milliseconds.
  const check = () => {
    const text = document.getElementById('root')?.textContent ?? '';
    if (text.trim() && !text.includes('Loading Services...'))
      globalThis.shownAt = performance.now();
    else requestAnimationFrame(check);
  };
  requestAnimationFrame(check);
}

/**
 * A new context for each start has an empty cache and storage, so no run profits from the one
 * before. Returns milliseconds and kilobytes.
 */
async function startOnce(browser, address) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const scripts = [];
  // Must listen before `goto`, or the first scripts would be missed. It keeps promises here, which
  // are awaited once the time is known.
  page.on('response', (reply) => {
    if (reply.request().resourceType() === 'script') scripts.push(reply.body());
  });
  // An init script runs before the page's own scripts, so the watch begins before the app can
  // draw.
  await page.addInitScript(watchForScreen);
  await page.goto(address);
  const time = await (await page.waitForFunction(() => globalThis.shownAt)).jsonValue();
  // The first screen has appeared, so later scripts don't count.
  page.removeAllListeners('response');
  // The bodies must arrive before the context closes, because they are fetched through it.
  const bodies = await Promise.all(scripts);
  await context.close();
  // Compresses each script here, so the size doesn't depend on how a server sends it. A total of
  // 204,800 bytes gives 200 KB.
  return { time, script: bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1024 };
}

/**
 * Alternates between the apps and keeps the best run of each, because other load only adds time.
 */
async function measureStarts(browser, addresses) {
  // With `Infinity` as the time to beat, the first run is always taken.
  const best = addresses.map(() => ({ time: Infinity }));
  for (let run = 0; run < runs; run += 1) {
    for (const [index, address] of addresses.entries()) {
      const start = await startOnce(browser, address);
      // Replaces the whole record, so the script size belongs to the same run as the time.
      if (start.time < best[index].time) best[index] = start;
    }
  }
  return best;
}

/** The JSON text of a saved Redux store, with made-up rows in every slice: 1 MB in total. */
function savedStore(slices) {
  // A row takes about 100 characters as JSON. With 10 slices, each gets 1,000,000 / 10 / 100 =
  // 1000 rows.
  const rows = Array.from({ length: Math.round(1_000_000 / slices.length / 100) }, (_, index) => ({
    trackingNumber: `CV${String(index).padStart(8, '0')}`,
    transType: 'Load purchase',
    amount: 1000 + index,
    createdAt: '2026-01-05T08:00',
  }));
  return JSON.stringify(Object.fromEntries(slices.map((name) => [name, { rows }])));
}

/**
 * Loads the app twice: first to learn the names of its slices from a real save, then with a full
 * store under the same names.
 */
async function measureStore(browser, address) {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(address);
  await page.waitForFunction(() => globalThis.corvane?.route());
  await page.evaluate(() => globalThis.corvane.dispatch({ type: 'bench/types/START' }));
  // The event "pagehide" makes the app save, and the result is read straight afterwards, so the
  // save must be synchronous.
  const saved = await page.evaluate(() => {
    dispatchEvent(new Event('pagehide'));
    return localStorage.getItem('corvane-key');
  });
  const full = savedStore(Object.keys(JSON.parse(saved)));
  // Fills the storage while the page reloads, before the app reads it. If it were filled earlier,
  // the save at the real "pagehide" of the reload could overwrite it.
  await page.addInitScript((text) => localStorage.setItem('corvane-key', text), full);
  await page.reload();
  await page.waitForFunction(() => globalThis.corvane?.route());
  const result = await page.evaluate(() => {
    const { dispatch } = globalThis.corvane;
    const change = (index) => dispatch({ type: 'login/types/LOGIN_COMPLETE', data: { at: index } });
    const save = () => dispatchEvent(new Event('pagehide'));
    // One change and one save without timing, so that costs of the first call don't count.
    change(0);
    save();
    const actions = 2000;
    const start = performance.now();
    // One action is too short to time alone, so this takes the average: 40 ms for 2000 actions
    // would be 0.02 ms each.
    for (let index = 1; index <= actions; index += 1) change(index);
    const action = (performance.now() - start) / actions;
    const saves = [];
    for (let index = 0; index < 21; index += 1) {
      // Changes the store before each save, outside the timed part, so that there is something new
      // to write.
      change(-index);
      const saveStart = performance.now();
      save();
      saves.push(performance.now() - saveStart);
    }
    saves.sort((a, b) => a - b);
    // After sorting, index 10 of 21 is the median, which a few slow saves don't move. The size is
    // in millions of characters.
    return { action, save: saves[10], size: localStorage.getItem('corvane-key').length / 1e6 };
  });
  await context.close();
  return result;
}

// With the sample settings, the app has `globalThis.corvane`, which this script uses.
process.env.CORVANE_SETTINGS = 'sample';
console.log('Building the app and an empty one…');
exitOnError(await buildSite());
exitOnError(await buildEmptyApp());

// Lets Node.js load TypeScript. The two imports below are dynamic because static ones would run
// before this call.
register();
const { start } = await import('../sandbox/core/main.ts');
const { siteHandler } = await import('../sandbox/core/site.ts');
/**
 * Port 0 lets the system choose a free port, and `start` returns the chosen one.
 */
const appUrl = `http://localhost:${await start(0)}`;
const emptyServer = createServer(siteHandler(join(folder, 'dist')));
// The server has no address until it listens, so the next line must wait.
await new Promise((resolve) => emptyServer.listen(0, resolve));
const emptyAppUrl = `http://localhost:${emptyServer.address().port}`;

const browser = await chromium.launch({ executablePath: findBrowser() ?? installBrowser() });
const [app, emptyAppResult] = await measureStarts(browser, [appUrl, emptyAppUrl]);
const { action, save, size } = await measureStore(browser, appUrl);
await browser.close();

const row = (name, ...cells) =>
  console.log(name.padEnd(32), ...cells.map((cell) => cell.padStart(10)));
/**
 * The ratio is the app's value divided by the empty app's: 300 ms against 200 ms gives 1.50, and
 * lower is better.
 */
const compare = (name, unit, mine, theirs) =>
  row(
    name,
    `${mine.toFixed(0)} ${unit}`,
    `${theirs.toFixed(0)} ${unit}`,
    (mine / theirs).toFixed(2),
  );

row('', 'Corvane', 'empty app', 'ratio');
compare('Script before the first screen', 'KB', app.script, emptyAppResult.script);
compare('Time to the first screen', 'ms', app.time, emptyAppResult.time);
console.log();
row(`Store of ${size.toFixed(1)} MB: one action`, `${action.toFixed(3)} ms`);
row('one save', `${save.toFixed(2)} ms`);
// The two servers still listen and would keep the process running.
process.exit();
