import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

export type TextMatch = string | RegExp;

/** Write each new step twice: in `BrowserApp` and in `PhoneApp`. */
export type App = Pick<BrowserApp, keyof BrowserApp>;

export const stepTimeout = 15_000;

declare global {
  var corvane: {
    open(path: string, params?: Record<string, unknown>): void;
    route(): string | undefined;
  };
  var outside: { links: string[]; copied: string; shared?: string };
}

/** Makes a string a pattern, because Playwright ignores upper and lower case in strings. */
export const containing = (text: TextMatch) =>
  typeof text === 'string' ? new RegExp(text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')) : text;

/**
 * Runs in the page. Waits until no element changes for a moment and all pictures are loaded, but
 * for two seconds at most.
 */
function settle() {
  return new Promise<void>((done) => {
    let quietTimer: ReturnType<typeof setTimeout>;
    const restart = () => {
      clearTimeout(quietTimer);
      quietTimer = setTimeout(
        () => ([...document.images].every((image) => image.complete) ? finish() : restart()),
        50,
      );
    };
    const observer = new MutationObserver(restart);
    const timeout = setTimeout(() => finish(), 2000);
    const finish = () => {
      clearTimeout(timeout);
      observer.disconnect();
      done();
    };
    observer.observe(document, { subtree: true, childList: true, attributes: true });
    restart();
  });
}

/** Runs in the page. */
function describeScreen() {
  const heading = [...document.querySelectorAll('h1')].find(
    (each) => !each.closest('[aria-hidden="true"]') && each.checkVisibility(),
  );
  const alert = document.querySelector('dialog[open]')?.getAttribute('aria-label');
  // Find text outside a `Text`, which is an error on the phone. In the browser, only a `Text` has
  // the attribute `dir`.
  const looseText = [
    ...document.querySelectorAll(
      '#root div:not([dir], [dir] *), [aria-modal] div:not([dir], [dir] *)',
    ),
  ]
    .flatMap((view) => [...view.childNodes])
    .find((node) => node.nodeType === Node.TEXT_NODE && node.textContent);
  return {
    looseText: looseText?.textContent,
    route: globalThis.corvane?.route(),
    title: alert ?? heading?.textContent ?? '',
    // The page itself must not scroll: members couldn't reach what is below the window, though a
    // test's press can.
    isTooTall: document.body.scrollTop > 0,
  };
}

/**
 * Runs in the page before the app. Records the links that the app opens and the text that it
 * copies.
 */
export function recordOutside() {
  globalThis.outside = { links: [], copied: '' };
  Object.assign(window, { open: (link: string) => outside.links.push(link) && {} });
  Reflect.get(window, 'navigation').addEventListener('navigate', (event: Event) => {
    const { url } = Reflect.get(event, 'destination');
    if (!url.startsWith('tel:')) return;
    outside.links.push(url);
    event.preventDefault();
  });
  // All windows of the browser share one clipboard, so each test needs a mock.
  Object.assign(navigator.clipboard ?? {}, {
    writeText: async (copied: string) => Object.assign(outside, { copied }),
    readText: async () => outside.copied,
  });
}

/** Replaces a stack trace with the name of its first function. */
const withoutStack = (text: string) => text.replace(/\n\s+at (\S+).*/s, ' (in $1)');

const slug = (text: string) => text.replace(/[^\w]+/g, '-').replace(/^-|-$/g, '');

const pictures = 'e2e/pictures';

export const pressables = [
  'button',
  'link',
  'tab',
  'menuitem',
  'radio',
  'checkbox',
  'switch',
  'combobox',
  'option',
] as const;

export const samplePicture = {
  name: 'picture.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR42mP8z8Dwn4GBgYGJAQoAAB8GAgLoMDG7AAAAAElFTkSuQmCC',
    'base64',
  ),
};

/** An unexpected alert is often the reason why a test doesn't find something. */
export const nameAlert = (errorMessage: string, alert?: string) =>
  alert ? `${errorMessage}\nOpen alert: ${alert}` : errorMessage;

async function waitFor(found: Locator, errorMessage: string) {
  try {
    await found.first().waitFor();
  } catch {
    const [alert] = await found.page().locator('dialog[open]').allInnerTexts();
    throw new Error(nameAlert(errorMessage, alert));
  }
}

/** One window of the app. Steps find things by their text or label. */
export class BrowserApp {
  /**
   * Errors that the page reported or `checkScreen` found. A test fails if any are left at its end.
   */
  readonly errors: string[] = [];
  private readonly seen = new Set<string>();
  private pictures = 0;
  private downloaded = 0;

  constructor(
    readonly page: Page,
    private readonly feature: string,
    private readonly flow: string,
  ) {
    mkdirSync(join(pictures, feature), { recursive: true });
    const ofThisFlow = new RegExp(`^${slug(flow)}-\\d+-`);
    for (const old of readdirSync(join(pictures, feature))) {
      if (ofThisFlow.test(old)) rmSync(join(pictures, feature, old));
    }
    page.on('download', () => {
      this.downloaded += 1;
    });
    page.on('pageerror', (error) => this.errors.push(String(error)));
    page.on('console', (message) => {
      // Ignore refused requests, which tests check themselves, and the error that the mocked clock
      // causes when a web page inside the app allows no scripts.
      const isRefusal =
        /^(Failed to load resource|Blocked script execution in 'about:srcdoc')/.test(
          message.text(),
        );
      if (message.type() === 'error' && !isRefusal) this.errors.push(withoutStack(message.text()));
    });
  }

  /** Opens a screen by its route, such as "BuyloadNavigator/Regular". */
  async open(path: string, params?: Record<string, unknown>) {
    await this.page.waitForFunction(() => globalThis.corvane?.route());
    await this.page.evaluate(([to, given]) => globalThis.corvane.open(to, given), [
      path,
      params,
    ] as const);
    // After a crash there is no route. Stop waiting, so that the test can check the error screen.
    await this.page.waitForFunction(
      (screen) => !screen || [screen, undefined].includes(globalThis.corvane.route()),
      path.split('/')[1],
    );
  }

  async press(name: TextMatch, which?: number) {
    await (await this.pressable(name, which)).click();
  }

  /** Presses twice before the screen can react to the first press. */
  async pressTwice(name: TextMatch) {
    const target = await this.pressable(name);
    await target.evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });
  }

  async longPress(name: TextMatch) {
    await (await this.pressable(name)).last().click({ delay: 700 });
  }

  /** Replaces the text of a field, which is found by its label or placeholder. */
  async type(field: TextMatch, text: string, which?: number) {
    await (await this.field(field, which)).fill(text);
    await this.checkScreen();
  }

  /** Replaces the field's text with each of these texts in turn, without a pause. */
  async typeQuickly(field: TextMatch, texts: string[]) {
    await (await this.field(field)).evaluate(async (input: HTMLInputElement, all) => {
      for (const text of all) {
        input.focus();
        input.select();
        document.execCommand('insertText', false, text);
        await Promise.resolve();
      }
    }, texts);
    await this.checkScreen();
  }

  async choose(field: TextMatch, option: TextMatch, which?: number) {
    await this.press(field, which);
    await this.press(option);
  }

  async pickDate(field: TextMatch, day: string, which?: number) {
    await this.press(field, which);
    const date = new Date(`${day}T00:00:00Z`);
    const month = date.toLocaleString('en', { month: 'long', timeZone: 'UTC' });
    await this.selectInWheel('Year', String(date.getUTCFullYear()));
    await this.selectInWheel('Month', month);
    await this.selectInWheel('Day', String(date.getUTCDate()));
    await this.press('SET DATE');
  }

  private async selectInWheel(wheel: string, value: string) {
    const values = this.page.getByRole('listbox', { name: wheel, exact: true });
    await values.getByRole('option', { name: value, exact: true }).click();
  }

  async attach(name: TextMatch, file = samplePicture, which?: number) {
    const chooser = this.page.waitForEvent('filechooser');
    await this.press(name, which);
    await (await chooser).setFiles(file);
  }

  /** Mocks a camera that films a grey wall, because not every browser has one for tests. */
  async allowCamera() {
    await this.page.evaluate(() => {
      navigator.mediaDevices.getUserMedia = async () => {
        const wall = document.createElement('canvas');
        const paint = wall.getContext('2d');
        const film = () => {
          if (paint) paint.fillStyle = '#888';
          paint?.fillRect(0, 0, wall.width, wall.height);
        };
        setInterval(film, 50);
        return wall.captureStream();
      };
    });
  }

  async drag(text: TextMatch, { x = 0, y = 0 }) {
    const target = this.shown(this.page.getByText(text, { exact: true })).first();
    // The text may still be moving after the last drag.
    await (await target.elementHandle())?.waitForElementState('stable');
    const box = await target.boundingBox();
    if (!box) throw new Error(`The screen does not show "${text}"`);
    const phone = await this.page.context().newCDPSession(this.page);
    let timestamp = Date.now() / 1000;
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part = 0) => {
      // The timestamps are invented, because real ones would make the finger slow on a busy
      // machine.
      timestamp += 0.004;
      return phone.send('Input.dispatchTouchEvent', {
        type,
        timestamp,
        touchPoints:
          type === 'touchEnd'
            ? []
            : [{ x: box.x + box.width / 2 + x * part, y: box.y + box.height / 2 + y * part }],
      });
    };
    await touch('touchStart');
    for (let step = 1; step <= 10; step += 1) await touch('touchMove', step / 10);
    await touch('touchEnd');
    await phone.detach();
  }

  pullToRefresh(text: TextMatch) {
    return this.drag(text, { y: 300 });
  }

  /** Scrolls the list that contains this text. */
  async scroll(text: TextMatch, points: number) {
    const found = this.shown(this.page.getByText(text, { exact: true })).first();
    await found.evaluate((element, top) => {
      let list: Element | null = element;
      while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY))
        list = list.parentElement;
      list?.scrollBy({ top });
    }, points);
    await this.page.evaluate(settle);
  }

  async see(...texts: TextMatch[]) {
    for (const text of texts)
      await waitFor(
        this.shown(this.page.getByText(containing(text))),
        `The screen does not show "${text}"`,
      );
    await this.checkScreen();
  }

  async seeNot(text: TextMatch) {
    // Skip text areas: the browser would find the text that was typed into one, the phone doesn't.
    const found = this.shown(
      this.page.getByText(containing(text)).and(this.page.locator(':not(textarea)')),
    );
    await found.first().waitFor({ state: 'detached' });
  }

  async seeField(field: TextMatch, text: string, which?: number) {
    const element = await (await this.field(field, which)).elementHandle();
    await this.page.waitForFunction(
      ([input, value]) => (input as HTMLInputElement).value === value,
      [element, text] as const,
    );
  }

  route() {
    return this.page.evaluate(() => globalThis.corvane?.route());
  }

  async seeRoute(name: string) {
    await expect.poll(() => this.route()).toBe(name);
    await this.checkScreen();
  }

  /** The full texts on the screen that contain this one, from top to bottom. */
  texts(text: TextMatch) {
    return this.shown(this.page.getByText(containing(text)))
      .and(this.page.locator(':not(textarea)'))
      .allTextContents();
  }

  async seeTimes(text: TextMatch, times: number) {
    await expect.poll(() => this.texts(text)).toHaveLength(times);
  }

  async isEnabled(name: TextMatch) {
    return (await this.pressable(name)).isEnabled();
  }

  async isSelected(name: TextMatch) {
    const target = await this.pressable(name);
    return target.evaluate((it) => !!it.closest('[aria-selected="true"], [aria-checked="true"]'));
  }

  async seeOnWebPage(text: TextMatch) {
    await waitFor(
      this.webPage().getByText(containing(text)),
      `The web page does not show "${text}"`,
    );
    await this.checkScreen();
  }

  /** Presses a link or a form's button on the web page that is open inside the app. */
  async pressOnWebPage(name: TextMatch) {
    await this.webPage().getByText(name, { exact: true }).click();
  }

  private webPage() {
    return this.shown(this.page.locator('iframe')).contentFrame();
  }

  openedLinks() {
    return this.page.evaluate(() => outside.links);
  }

  /** From now on, links fail to open outside the app. In the browser, phone numbers still open. */
  async refuseLinks() {
    await this.page.evaluate(() => {
      window.open = () => {
        throw new Error('No app for this link');
      };
    });
  }

  /** How many pictures were saved to the gallery. */
  async downloads() {
    return this.downloaded;
  }

  clipboard() {
    return this.page.evaluate(() => outside.copied);
  }

  /** The files that the app keeps on the phone; a browser keeps none. */
  async files(): Promise<string[]> {
    return [];
  }

  /** Presses a share button and returns the shared text; a picture's begins with "picture:". */
  async share(name: TextMatch) {
    await this.page.evaluate(() => {
      outside.shared = undefined;
      navigator.canShare = () => true;
      navigator.share = async (data) => {
        outside.shared = data?.files ? `picture: ${data.text}` : data?.text;
      };
    });
    await this.press(name);
    return (await this.page.waitForFunction(() => outside.shared)).jsonValue();
  }

  goToBackground() {
    return this.setVisibility('hidden');
  }

  /** The member leaves the app and returns at once. */
  async returnToForeground() {
    await this.setVisibility('hidden');
    await this.setVisibility('visible');
  }

  private setVisibility(state: DocumentVisibilityState) {
    return this.page.evaluate((value) => {
      if (document.visibilityState === value) return;
      Object.defineProperties(document, {
        visibilityState: { value, configurable: true },
        hidden: { value: value === 'hidden', configurable: true },
      });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }

  /** Runs steps that only the browser can do, such as layout checks. The phone skips them. */
  async inBrowser(steps: (page: Page) => Promise<unknown>) {
    await steps(this.page);
  }

  /** Presses the phone's back key. Unless `atOnce` is set, the clock first moves on by a second. */
  async back({ atOnce = false } = {}) {
    await this.checkScreen();
    if (!atOnce) await this.advanceTime(1);
    await this.page.goBack();
  }

  /** Restarts the app, as if the phone had closed it. */
  async reload() {
    await this.page.reload();
  }

  async advanceTime(seconds: number) {
    await this.page.clock.runFor(seconds * 1000);
  }

  /** Stops the app's `Date`, but not its timers, so a slow machine changes no expected times. */
  async stopClock() {
    await this.page.clock.setFixedTime(Date.now());
  }

  async offline(isOffline = true) {
    await this.page.context().setOffline(isOffline);
  }

  /** Makes the app save its store, as it does when the page closes, and returns the saved text. */
  async savedStore(): Promise<string> {
    return this.page.evaluate(() => {
      dispatchEvent(new Event('pagehide'));
      return localStorage.getItem('corvane-key') ?? '';
    });
  }

  /** Takes an extra screenshot; `checkScreen` already takes one of every new screen. */
  async screenshot(title: string) {
    this.pictures += 1;
    const name = `${slug(this.flow)}-${this.pictures}-${slug(title)}.png`;
    const path = join(pictures, this.feature, name);
    await this.page.evaluate(settle);
    await this.page.screenshot({ path, animations: 'disabled' });
    return path;
  }

  async checkScreen() {
    const { route, title, isTooTall, looseText } = await this.page.evaluate(describeScreen);
    if (looseText)
      this.errors.push(
        `${route}: the text "${looseText}" must be inside a Text component, not directly inside a view`,
      );
    if (isTooTall) this.errors.push(`${route} is taller than the window and does not scroll`);
    if (!route || (this.seen.has(route) && this.seen.has(title))) return;
    this.seen.add(route).add(title);
    await this.screenshot(`${route} ${title}`);
  }

  close() {
    return this.page.context().close();
  }

  /** Leaves out what a person can't see: covered screens, and everything behind a dialog. */
  private shown(found: Locator) {
    return found
      .and(this.page.locator(':not([aria-hidden="true"], [aria-hidden="true"] *)'))
      .filter({ visible: true });
  }

  private async field(name: TextMatch, which = 1) {
    const { page } = this;
    const options = { exact: true };
    const found = this.shown(
      page
        .getByRole('textbox', { name, ...options })
        .or(page.getByLabel(name, options).and(page.locator('input, textarea')))
        .or(page.getByPlaceholder(name, options)),
    );
    await waitFor(found, `No field has the label or placeholder "${name}"`);
    return found.nth(which - 1);
  }

  private async pressable(name: TextMatch, which?: number) {
    const { page } = this;
    const [first, ...others] = pressables.map((role) =>
      page.getByRole(role, { name, exact: true }),
    );
    const byRole = this.shown(others.reduce((all, each) => all.or(each), first as Locator));
    const byText = this.shown(page.getByText(name, { exact: true }));
    await waitFor(
      byRole.or(byText),
      `There is nothing to press with the label "${name}". It must be the whole label.`,
    );
    await this.checkScreen();
    const found = (await byRole.count()) ? byRole : byText;
    return which === undefined ? found : found.nth(which - 1);
  }
}
