import { ErrorReporter } from '@/core/errorReporter';
import { onAppBackground } from '@/platform/appState';
import { readText, writeText } from '@/platform/storage';
import { persistedFields } from './persistedFields';
import type { AppState } from './store';

export const STORAGE_LOAD = 'storage/types/LOAD';

/** Nothing is under way after a restart, whatever the saved copy says. */
const busyFlags = ['isLoad', 'isLoggingIn', 'requestingMobileOTP', 'requestingEmailOTP'];

/** Passwords, one-time codes and card data never reach the phone's memory. */
const secret = /pass(word)?$|^(otp(_?code)?|inputCode|(m|reg)?pin|cvv|card_?number)$/i;

/** Nor does a digest, which stands in a field that is named by the session token. */
const digest = /^[0-9a-f]{32}$/;

const toText = (slice: unknown) =>
  JSON.stringify(slice, (key, value) => {
    const isPlain = typeof value === 'string' || typeof value === 'number';
    return isPlain && (secret.test(key) || digest.test(key)) ? undefined : value;
  });

/** Reports a failure itself, and returns whether the text was written. */
export async function keepText(key: string, text: string): Promise<boolean> {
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
 * The saved copy of the store: one JSON document. Changes within `delay` milliseconds are written
 * together, at the latest when the app is left, and only slices that changed are made to text anew.
 */
export class StateStorage {
  private waiting?: AppState;
  private timer?: ReturnType<typeof setTimeout>;
  private written = '';
  private readonly texts = new Map<string, { slice: unknown; text: string }>();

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
    this.waiting = state;
    this.timer ??= setTimeout(() => this.write(), this.delay);
  }

  private async write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.waiting) return;
    const members = Object.entries(this.waiting).map(
      ([name, slice]) => `${JSON.stringify(name)}:${this.textOf(name, slice)}`,
    );
    this.waiting = undefined;
    const text = `{${members.join(',')}}`;
    if (text === this.written) return;
    this.written = text;
    // After a failure the same text is worth another try.
    if (!(await keepText(this.key, text))) this.written = '';
  }

  private textOf(name: string, slice: unknown): string {
    const known = this.texts.get(name);
    if (known && known.slice === slice) return known.text;
    const text = toText(persistedFields(name, slice));
    this.texts.set(name, { slice, text });
    return text;
  }
}
