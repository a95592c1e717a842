import { ErrorReporter } from '@/core/errorReporter';
import { onAppBackground } from '@/platform/appState';
import { readText, writeText } from '@/platform/storage';
import { areTimersRunning } from '@/platform/timers';
import { persistedFields } from './persistedFields';
import type { AppState } from './store';

export const STORAGE_LOAD = 'storage/types/LOAD';

/**
 * These fields become false when the saved store is loaded: no request is running after a restart.
 */
const busyFlags = ['isLoad', 'isLoggingIn', 'requestingMobileOTP', 'requestingEmailOTP'];

/** Passwords, PINs, OTPs, card numbers and CVVs are left out of the saved store. */
const secretField = /pass(word)?$|^(otp(_?code)?|inputCode|(m|reg)?pin|cvv|card_?number)$/i;

/** Request signatures are left out, too: their field's name is the session token. */
const signature = /^[0-9a-f]{32}$/;

const toText = (slice: unknown) =>
  JSON.stringify(slice, (key, value) => {
    const isPlain = typeof value === 'string' || typeof value === 'number';
    return isPlain && (secretField.test(key) || signature.test(key)) ? undefined : value;
  });

export async function saveText(key: string, text: string): Promise<boolean> {
  try {
    await writeText(key, text);
    return true;
  } catch (error) {
    ErrorReporter(error, { source: 'Storage' });
    return false;
  }
}

function safeJsonParse(value: unknown, fallback: unknown = null): unknown {
  if (value === undefined || value === null || value === '') return fallback;
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value, (key, member) =>
      member === true && busyFlags.includes(key) ? false : member,
    );
  } catch {
    return fallback;
  }
}

/**
 * Saves the Redux store as one JSON text, without secrets and most replies. Changes within `delay`
 * milliseconds are written together. In the background, the phone runs no timers, so each change is
 * written at once.
 */
export class StateStorage {
  private unsavedState?: AppState;
  private timer?: ReturnType<typeof setTimeout>;
  private lastSaved = '';
  private readonly sliceTexts = new Map<string, { slice: unknown; text: string }>();

  constructor(
    private readonly key: string,
    private readonly delay: number,
  ) {
    onAppBackground(() => this.write());
  }

  async load(): Promise<Partial<AppState>> {
    const saved = safeJsonParse(await readText(this.key), {});
    return typeof saved === 'object' && saved !== null ? saved : {};
  }

  save(state: AppState) {
    this.unsavedState = state;
    if (!areTimersRunning()) this.write();
    else this.timer ??= setTimeout(() => this.write(), this.delay);
  }

  private async write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.unsavedState) return;
    const fields = Object.entries(this.unsavedState).map(
      ([name, slice]) => `${JSON.stringify(name)}:${this.textOf(name, slice)}`,
    );
    this.unsavedState = undefined;
    const text = `{${fields.join(',')}}`;
    if (text === this.lastSaved) return;
    this.lastSaved = text;
    // Let the next call write the same text after a failure.
    if (!(await saveText(this.key, text))) this.lastSaved = '';
  }

  private textOf(name: string, slice: unknown): string {
    const known = this.sliceTexts.get(name);
    if (known && known.slice === slice) return known.text;
    const text = toText(persistedFields(name, slice));
    this.sliceTexts.set(name, { slice, text });
    return text;
  }
}
