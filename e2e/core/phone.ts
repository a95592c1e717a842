import { setImmediate as nextTick, setTimeout as sleep } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { createPhone, launch } from '../../scripts/phone/launch.mjs';
import { type App, containing, nameAlert, samplePicture, stepTimeout, type TextMatch } from './app';
import {
  findByText,
  findInput,
  findPressable,
  matchesText,
  textOf,
  type View,
  visibleViews,
} from './views';

type Falsy = undefined | false | '' | 0;

type Dialog = {
  texts: string[];
  buttons: Record<string, (picked?: number) => void>;
  cancel?: () => void;
  picker?: { minimumDate?: number; maximumDate?: number };
};

/** The scale of a map that shows a few streets. */
const degreesPerPoint = 0.00004;

/** Runs the steps of `App` in the Android bundle, with the mocks of `scripts/phone/`. */
export class PhoneApp implements App {
  readonly errors: string[];
  private readonly phone;
  private app;

  constructor(device: Parameters<typeof createPhone>[0]) {
    this.phone = createPhone(device);
    this.errors = this.phone.errors;
    this.app = launch(this.phone);
  }

  get page(): Page {
    throw new Error(
      'The phone has no `app.page`. Use `app.inBrowser`, or set `needsBrowser` for this flow.',
    );
  }

  async drag(text: TextMatch, { x = 0, y = 0 }) {
    const view = await this.find(
      `There is nothing to drag with the text "${text}"`,
      (views) =>
        views.find(({ props }) => props.draggable && matchesText(text, props.title)) ??
        findByText(views, text)[0],
    );
    if (!view.props.draggable) {
      await this.act(() => this.app.screen.touch(view, 'Start'));
      await this.act(() => this.app.screen.touch(view, 'Move', { x, y }));
      return this.act(() => this.app.screen.touch(view, 'End', { x, y }));
    }
    const { latitude = 0, longitude = 0 } = view.props.coordinate ?? {};
    const coordinate = {
      latitude: latitude - y * degreesPerPoint,
      longitude: longitude + x * degreesPerPoint,
    };
    await this.act(() => this.app.screen.emitEvent(view, 'DragEnd', { coordinate }));
  }

  async inBrowser() {}

  async open(path: string, params?: Record<string, unknown>) {
    await this.until('The app has not started', () => this.devTools?.route());
    await this.act(() => this.devTools?.open(path, params && this.app.toAppData(params)));
    const screen = path.split('/')[1];
    await this.until(
      `The screen ${path} has not opened`,
      () => !screen || [screen, undefined].includes(this.devTools?.route()),
    );
  }

  async press(name: TextMatch, which?: number) {
    await this.act(await this.findPressAction(name, which));
  }

  async pressTwice(name: TextMatch) {
    const press = await this.findPressAction(name);
    await this.act(() => {
      press();
      press();
    });
  }

  async longPress(name: TextMatch) {
    const view = await this.find(`There is nothing to press with the label "${name}"`, (views) =>
      findPressable(views, name).findLast((each) => !this.isDisabled(each)),
    );
    this.app.screen.touch(view, 'Start');
    await this.app.clock.runFor(700);
    await this.act(() => this.app.screen.touch(view, 'End'));
  }

  async type(field: TextMatch, text: string, which?: number) {
    const view = await this.find(
      `No editable field has the label or placeholder "${field}"`,
      (views) => {
        const found = findInput(views, field, which);
        return !this.dialog && found?.props.editable !== false && found;
      },
    );
    this.checkAboveKeyboard(view, field);
    await this.act(() => this.app.screen.type(view, text));
  }

  async typeQuickly(field: TextMatch, texts: string[]) {
    for (const text of texts) await this.type(field, text);
  }

  async choose(field: TextMatch, option: TextMatch, which?: number) {
    await this.press(field, which);
    await this.press(option);
  }

  async pickDate(field: TextMatch, day: string, which?: number) {
    await this.press(field, which);
    const { minimumDate, maximumDate } = await this.until(
      `"${field}" opens no date picker`,
      () => this.dialog?.picker,
    );
    const [start, end] = ['00:00', '23:59:59.999'].map((time) => Date.parse(`${day}T${time}`));
    if (end < (minimumDate ?? end) || start > (maximumDate ?? start))
      throw new Error(`The date picker does not allow ${day}`);
    await this.act(() => this.closeDialog((dialog) => dialog.buttons['SET DATE'](start)));
  }

  async attach(name: TextMatch, file = samplePicture, which?: number) {
    this.app.chooseFile = undefined;
    await this.press(name, which);
    const take = await this.until<(file: unknown) => void>(
      `"${name}" opens no photo picker`,
      () => this.app.chooseFile,
    );
    await this.act(() => take(file));
  }

  async allowCamera() {
    this.phone.hasCamera = true;
  }

  async pullToRefresh(text: TextMatch) {
    const list = await this.findList(text, 'AndroidSwipeRefreshLayout');
    await this.act(() => this.app.screen.emitEvent(list, 'Refresh'));
  }

  async scroll(text: TextMatch, points: number) {
    const list = await this.findList(text, 'RCTScrollView');
    if (list.props.scrollEnabled === false)
      throw new Error(`The list with the text "${text}" can't be scrolled now`);
    await this.act(() => this.app.screen.scrollBy(list, points));
  }

  async see(...texts: TextMatch[]) {
    for (const text of texts)
      await this.find(`The screen does not show "${text}"`, () => this.textsMatching(text).length);
  }

  async seeNot(text: TextMatch) {
    await this.until(`The screen still shows "${text}"`, () => !this.textsMatching(text).length);
  }

  async seeField(field: TextMatch, text: string, which?: number) {
    await this.find(
      `The field "${field}" does not contain "${text}"`,
      (views) => findInput(views, field, which)?.props.text === text,
    );
  }

  async route() {
    await this.checkScreen();
    return this.devTools?.route();
  }

  async seeRoute(name: string) {
    await this.until(`The screen ${name} has not opened`, () => this.devTools?.route() === name);
  }

  async texts(text: TextMatch) {
    await this.checkScreen();
    return this.textsMatching(text);
  }

  async seeTimes(text: TextMatch, times: number) {
    await this.until(
      `The screen does not show "${text}" ${times} times`,
      () => this.textsMatching(text).length === times,
    );
  }

  async isEnabled(name: TextMatch) {
    return !this.isDisabled(await this.pressable(name));
  }

  async isSelected(name: TextMatch) {
    return this.states(await this.pressable(name)).some((it) => it.selected || it.checked === true);
  }

  async seeOnWebPage(text: TextMatch) {
    await this.until(`The web page does not show "${text}"`, () =>
      this.webPages().some((page) => containing(text).test(this.app.webViews.text(page))),
    );
  }

  async pressOnWebPage(name: TextMatch) {
    const { webViews } = this.app;
    const { page, link } = await this.until(`The web page has no link or button "${name}"`, () =>
      this.webPages()
        .flatMap((page) => webViews.links(page).map((link) => ({ page, link })))
        .find(({ link }) => link.names.some((each) => matchesText(name, each))),
    );
    this.checkAboveKeyboard(page, name);
    await this.act(() => webViews.follow(page, link));
  }

  async openedLinks(): Promise<string[]> {
    return [...this.phone.openedLinks];
  }

  async refuseLinks() {
    this.phone.opensLinks = false;
  }

  async downloads() {
    return this.phone.gallery.length;
  }

  async clipboard() {
    return this.phone.clipboard;
  }

  async files() {
    return [...this.phone.files.keys()];
  }

  async share(name: TextMatch) {
    this.phone.shared = undefined;
    await this.press(name);
    return this.until<string>(`"${name}" shares nothing`, () => this.phone.shared);
  }

  goToBackground() {
    return this.act(() => this.app.setState('background'));
  }

  async returnToForeground() {
    await this.goToBackground();
    await this.act(() => this.app.setState('active'));
  }

  async back({ atOnce = false } = {}) {
    await this.checkScreen();
    if (!atOnce) await this.advanceTime(1);
    const { dialog } = this.app.screen.front();
    await this.act(() => {
      if (this.dialog) return this.dialog.cancel && this.closeDialog(({ cancel }) => cancel?.());
      if (dialog) return this.app.screen.emitEvent(dialog, 'RequestClose');
      this.app.emit('hardwareBackPress', {});
    });
  }

  async reload() {
    await this.goToBackground();
    this.app.close();
    this.app = launch(this.phone);
  }

  async advanceTime(seconds: number) {
    await this.checkScreen();
    await this.app.clock.runFor(seconds * 1000);
  }

  async stopClock() {
    this.app.clock.stopDate();
  }

  async offline(isOffline = true) {
    this.phone.isOffline = isOffline;
  }

  async savedStore(): Promise<string> {
    // The app saves the store within a second. Sending the app to the background would be faster,
    // but has side effects.
    await this.advanceTime(1);
    return this.phone.storage.get('corvane-key') ?? '';
  }

  /** The mocked phone draws nothing, so its screenshot is a list of the texts. */
  async screenshot() {
    return `${this.devTools?.route()}: ${this.textsMatching(/./).join(' | ')}`;
  }

  async checkScreen() {
    const end = Date.now() + 2000;
    await nextTick();
    while (this.app.isBusy() && Date.now() < end) await sleep(1);
  }

  async close() {
    this.app.close();
  }

  private get devTools(): typeof corvane | undefined {
    return this.app.global.corvane;
  }

  private get dialog() {
    return this.app.dialog as Dialog | undefined;
  }

  private closeDialog(callback: (dialog: Dialog) => void) {
    const { dialog } = this;
    this.app.dialog = undefined;
    if (dialog) callback(dialog);
  }

  private views() {
    return visibleViews(this.app.screen.front().views);
  }

  private checkAboveKeyboard(view: View, name: TextMatch) {
    if (!this.app.screen.isAboveKeyboard(view))
      throw new Error(`The keyboard would cover "${name}". Wrap it in \`AboveKeyboard\`.`);
  }

  private webPages() {
    return this.views().filter(({ kind }) => kind === 'RNCWebView');
  }

  private textsMatching(text: TextMatch) {
    const { texts = [], buttons = {} } = this.dialog ?? {};
    const inDialog = [...texts, ...Object.keys(buttons)].filter((each) =>
      matchesText(containing(text), each),
    );
    return [...findByText(this.views(), containing(text)).map(textOf), ...inDialog];
  }

  private states(view: View) {
    const ancestors: View[] = this.app.screen.withAncestors(view);
    return ancestors.map(({ props }) => props.accessibilityState ?? {});
  }

  private isDisabled(view: View) {
    return this.states(view).some(({ disabled }) => disabled);
  }

  private pressable(name: TextMatch) {
    return this.find(
      `There is nothing to press with the label "${name}". It must be the whole label.`,
      (views) => findPressable(views, name)[0],
    );
  }

  /** Waits until the element can be pressed, and returns a function that presses it. */
  private findPressAction(name: TextMatch, which = 1) {
    return this.find(
      `There is nothing to press with the label "${name}", or it is disabled. It must be the whole label.`,
      (views) => {
        if (this.dialog) {
          const label = Object.keys(this.dialog.buttons).find((each) => matchesText(name, each));
          return label && (() => this.closeDialog(({ buttons }) => buttons[label]?.()));
        }
        const view = findPressable(views, name)[which - 1];
        if (!view || this.isDisabled(view)) return undefined;
        return () => {
          this.app.screen.touch(view, 'Start');
          this.app.screen.touch(view, 'End');
        };
      },
    );
  }

  private findList(text: TextMatch, kind: string): Promise<View> {
    return this.find(
      `The text "${text}" is not inside a list that the member can scroll or refresh`,
      (views) =>
        findByText(views, text)
          .flatMap((view): View[] => this.app.screen.withAncestors(view))
          .find((view) => view.kind === kind),
    );
  }

  private async act(step: () => unknown) {
    this.app.run(step);
    await this.checkScreen();
  }

  /**
   * Lists render fewer rows on the phone than in the browser, so scroll if an element doesn't
   * appear.
   */
  private find<T>(errorMessage: string, pick: (views: View[]) => T | Falsy) {
    const scrollAfter = Date.now() + 1500;
    return this.until<T>(errorMessage, () => {
      const views = this.views();
      const found = pick(views);
      if (!found && Date.now() > scrollAfter)
        for (const view of views) this.app.screen.scrollPage(view);
      return found;
    });
  }

  private async until<T>(errorMessage: string, found: () => T | Falsy) {
    const end = Date.now() + stepTimeout;
    for (;;) {
      await this.checkScreen();
      const result = found();
      if (result) return result;
      if (Date.now() > end) throw new Error(nameAlert(errorMessage, this.dialog?.texts.join('\n')));
      await sleep(15);
    }
  }
}
