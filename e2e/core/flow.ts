import { randomUUID } from 'node:crypto';
import { type Browser, chromium } from 'playwright-core';
import { inject, test } from 'vitest';
import { type App, BrowserApp, stepTimeout, watchOutside } from './app';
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
  /** What is special about the member; false starts logged out. All flows share the one `maria`. */
  member?: MemberOptions | false | 'maria';
  /** Of the phone's screen, in points. */
  width?: number;
  /** The page's clock at the start, for what depends on the day. */
  now?: string;
  /** Where the phone is; false refuses the permission. */
  position?: { latitude: number; longitude: number } | false;
  /** The saved copy of the store that the app finds. */
  saved?: string;
  /** The phone's, such as "America/Los_Angeles"; Manila's if none is given. */
  timeZone?: string;
  /** Why the flow can't run on the phone as well: "layout", "dragging", "keyboard" … */
  needsBrowser?: string;
  /** Milliseconds, for a flow that goes through the whole app. */
  timeout?: number;
};

type Flow = FlowContext & {
  /** One more phone, for flows between two members. */
  openAnotherApp: (options?: Options) => Promise<FlowContext>;
};

const makati = { latitude: 14.5547, longitude: 121.0244 };

type Device = Pick<Options, 'now' | 'saved'> &
  Required<Pick<Options, 'width' | 'timeZone' | 'position'>> & { id: string };

const isPhone = inject('driver') === 'phone';

let browser: Promise<Browser> | undefined;

async function inBrowser(device: Device, feature: string, flow: string) {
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
    extraHTTPHeaders: { 'x-visitor': id },
    storageState: { cookies: [], origins: [{ origin: inject('site'), localStorage: storage }] },
  });
  context.setDefaultTimeout(stepTimeout);
  const page = await context.newPage();
  await page.clock.install(now ? { time: now } : undefined);
  await page.addInitScript(watchOutside);
  const app = new BrowserApp(page, feature, flow);
  await page.goto('/');
  return app;
}

function onPhone(device: Device) {
  // A process has one time zone, so all phones of a flow are in that of the newest.
  process.env.TZ = device.timeZone;
  return new PhoneApp({ ...device, site: inject('site') });
}

async function openWindow(feature: string, flow: string, options: Options): Promise<FlowContext> {
  const {
    member: told = {},
    width = 390,
    position = makati,
    now,
    timeZone = 'Asia/Manila',
  } = options;
  const id = randomUUID();
  const member =
    told === 'maria'
      ? await callControl<Account>('member', { regcode: 'F000001' })
      : await createMember(told || {});
  const { regcode } = member;
  let { saved } = options;
  if (saved === undefined && told) {
    const session = await callControl('login', { regcode, device: id });
    saved = JSON.stringify({ login: { isLoggedIn: true, session } });
  }
  const device = { id, width, now, saved, timeZone, position };
  const app = isPhone ? onPhone(device) : await inBrowser(device, feature, flow);
  return { app, server: new SandboxClient(id, regcode), member };
}

/** What tells why a flow went wrong: the screen, the page's complaints and the last refusal. */
async function cluesIn({ app, server }: FlowContext) {
  const refused = (await server.requests()).findLast(isRefused);
  return [
    `Picture: ${await app.screenshot('failed')}`,
    ...app.errors,
    ...(refused ? [`Refused: ${refused.path} ${JSON.stringify(refused.reply)}`] : []),
  ];
}

/** A member's road through the app, in a window and with an account of its own. */
export function flow(name: string, options: Options, steps: (flow: Flow) => Promise<void>) {
  const { needsBrowser, timeout } = options;
  test(name, { skip: isPhone && Boolean(needsBrowser), ...(timeout && { timeout }) }, async ({
    task,
  }) => {
    // Of "e2e/kyc.test.ts" as of "e2e/sendmoney/ewallets.test.ts"
    const [, feature = ''] = task.file.name.split(/[/.]/);
    const windows: FlowContext[] = [];
    const open = async (given: Options = {}) => {
      const number = windows.length ? ` ${windows.length + 1}` : '';
      const window = await openWindow(feature, name + number, given);
      windows.push(window);
      return window;
    };
    try {
      await steps({ ...(await open(options)), openAnotherApp: open });
      for (const { app, server } of windows) {
        await app.checkScreen();
        // Not every biller has a logo, and the app learns that by asking; so with a place's homes.
        const missing = (await server.requests()).filter(
          ({ status, path }) =>
            status === 404 &&
            !path.startsWith('/src/files/bills/') &&
            !path.endsWith('/search_properties'),
        );
        const faults = [...app.errors, ...missing.map(({ path }) => `Not on the server: ${path}`)];
        if (faults.length) throw new Error(faults.join('\n'));
      }
    } catch (error) {
      const clues = (await Promise.all(windows.map(cluesIn))).flat();
      if (error instanceof Error) {
        const { message } = error;
        const news = clues.filter((clue) => !message.includes(clue));
        error.message = [message, ...news].join('\n');
      }
      throw error;
    } finally {
      await Promise.all(windows.map(({ app }) => app.close()));
    }
  });
}
