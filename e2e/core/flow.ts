import { randomUUID } from 'node:crypto';
import { type Browser, chromium } from 'playwright-core';
import { inject, test } from 'vitest';
import { type App, BrowserApp, recordOutside, stepTimeout } from './app';
import { PhoneApp } from './phone';
import {
  type Account,
  callControl,
  createMember,
  isRefused,
  type MemberOptions,
  SandboxClient,
} from './sandboxClient';

export { expect } from 'vitest';

export type FlowContext = { app: App; server: SandboxClient; member: Account };

type Options = {
  /** `false` starts logged out. All tests with "maria" share one account. */
  member?: MemberOptions | false | 'maria';
  width?: number;
  /** The app's clock starts at this time. The default is the current time. */
  now?: string;
  /** `false` denies the app the phone's location. */
  position?: { latitude: number; longitude: number } | false;
  /** The saved store with which the app starts. */
  saved?: string;
  /** Such as "America/Los_Angeles". The default is Manila's. */
  timeZone?: string;
  /** Why the test runs only in the browser: "layout", "dragging", "keyboard" … */
  needsBrowser?: string;
  /** Only for a test that goes through the whole app. */
  timeout?: number;
};

type Flow = FlowContext & {
  /** Opens the app on another phone, for tests with two members. */
  openAnotherApp: (options?: Options) => Promise<FlowContext>;
};

const makati = { latitude: 14.5547, longitude: 121.0244 };

type Device = Pick<Options, 'now' | 'saved'> &
  Required<Pick<Options, 'width' | 'timeZone' | 'position'>> & { id: string };

const isPhone = inject('driver') === 'phone';

let browser: Promise<Browser> | undefined;

async function openBrowserApp(device: Device, feature: string, flow: string) {
  const { id, width, now, saved, timeZone, position } = device;
  const storage = [{ name: 'corvane-device', value: id }];
  if (saved !== undefined) storage.push({ name: 'corvane-key', value: saved });

  browser ??= chromium.connect(inject('browser'));
  const context = await (await browser).newContext({
    baseURL: inject('site'),
    viewport: { width, height: 844 },
    hasTouch: true,
    reducedMotion: 'reduce',
    locale: 'en-PH',
    timezoneId: timeZone,
    ...(position && { geolocation: position, permissions: ['geolocation'] }),
    extraHTTPHeaders: { 'x-window': id },
    storageState: { cookies: [], origins: [{ origin: inject('site'), localStorage: storage }] },
  });
  context.setDefaultTimeout(stepTimeout);
  const page = await context.newPage();
  await page.clock.install(now ? { time: now } : undefined);
  await page.addInitScript(recordOutside);
  const app = new BrowserApp(page, feature, flow);
  await page.goto('/');
  return app;
}

function openPhoneApp(device: Device) {
  // A process has only one time zone, so all phones of a test use that of the newest.
  process.env.TZ = device.timeZone;
  return new PhoneApp({ ...device, site: inject('site') });
}

async function openWindow(feature: string, flow: string, options: Options): Promise<FlowContext> {
  const {
    member: memberOptions = {},
    width = 390,
    position = makati,
    now,
    timeZone = 'Asia/Manila',
  } = options;
  const id = randomUUID();
  const member =
    memberOptions === 'maria'
      ? await callControl<Account>('member', { regcode: 'F000001' })
      : await createMember(memberOptions || {});
  const { regcode } = member;
  let { saved } = options;
  if (saved === undefined && memberOptions) {
    const session = await callControl('login', { regcode, device: id });
    saved = JSON.stringify({ login: { isLoggedIn: true, session } });
  }
  const device = { id, width, now, saved, timeZone, position };
  const app = isPhone ? openPhoneApp(device) : await openBrowserApp(device, feature, flow);
  return { app, server: new SandboxClient(id, regcode), member };
}

async function findClues({ app, server }: FlowContext) {
  const refused = (await server.requests()).findLast(isRefused);
  return [
    `Picture: ${await app.screenshot('failed')}`,
    ...app.errors,
    ...(refused ? [`The server refused: ${refused.path} ${JSON.stringify(refused.reply)}`] : []),
  ];
}

/** Defines a test that has its own window and, unless `member` is "maria", its own account. */
export function flow(name: string, options: Options, steps: (flow: Flow) => Promise<void>) {
  const { needsBrowser, timeout } = options;
  test(name, { skip: isPhone && Boolean(needsBrowser), ...(timeout && { timeout }) }, async ({
    task,
  }) => {
    // The feature is "kyc" in "e2e/kyc.test.ts" and "sendmoney" in
    // "e2e/sendmoney/ewallets.test.ts".
    const [, feature = ''] = task.file.name.split(/[/.]/);
    const windows: FlowContext[] = [];
    const open = async (windowOptions: Options = {}) => {
      const number = windows.length ? ` ${windows.length + 1}` : '';
      const window = await openWindow(feature, name + number, windowOptions);
      windows.push(window);
      return window;
    };
    try {
      await steps({ ...(await open(options)), openAnotherApp: open });
      for (const { app, server } of windows) {
        await app.checkScreen();
        // The app expects some 404s: for billers without a logo, and for places without homes to
        // rent.
        const missing = (await server.requests()).filter(
          ({ status, path }) =>
            status === 404 &&
            !path.startsWith('/src/files/bills/') &&
            !path.endsWith('/search_properties'),
        );
        const errors = [
          ...app.errors,
          ...missing.map(({ path }) => `The server replied 404 (not found): ${path}`),
        ];
        if (errors.length) throw new Error(errors.join('\n'));
      }
    } catch (error) {
      const clues = (await Promise.all(windows.map(findClues))).flat();
      if (error instanceof Error) {
        const { message } = error;
        const newClues = clues.filter((clue) => !message.includes(clue));
        error.message = [message, ...newClues].join('\n');
      }
      throw error;
    } finally {
      await Promise.all(windows.map(({ app }) => app.close()));
    }
  });
}
