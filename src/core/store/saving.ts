import { whenLeft } from '@/platform/appState';
import { readText, writeText } from '@/platform/storage';
import type { AppState } from './store';

export const STORAGE_LOAD = 'storage/types/LOAD';

/** Nothing is under way after a restart, whatever the saved copy says. */
const busyFlags = ['isLoad', 'isLoggingIn', 'requestingMobileOTP', 'requestingEmailOTP'];

/** Passwords and one-time codes never reach the phone's memory. */
const secret = /pass(word)?$|^(otp|pin|inputCode|mpin)$/i;

const toText = (slice: unknown) =>
  JSON.stringify(slice, (key, value) =>
    typeof value === 'string' && secret.test(key) ? undefined : value,
  );

export function safeJsonParse(value: unknown, fallback: unknown = null): unknown {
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
  private readonly texts = new Map<string, { slice: unknown; text: string }>();

  constructor(
    private readonly key: string,
    private readonly delay: number,
  ) {
    whenLeft(() => this.write());
  }

  async load(): Promise<Partial<AppState>> {
    const saved = safeJsonParse(await readText(this.key), {});
    return typeof saved === 'object' && saved !== null ? saved : {};
  }

  save(state: AppState) {
    this.waiting = state;
    this.timer ??= setTimeout(() => this.write(), this.delay);
  }

  private write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.waiting) return;
    const members = Object.entries(this.waiting).map(
      ([name, slice]) => `${JSON.stringify(name)}:${this.textOf(name, slice)}`,
    );
    this.waiting = undefined;
    writeText(this.key, `{${members.join(',')}}`);
  }

  private textOf(name: string, slice: unknown): string {
    const known = this.texts.get(name);
    if (known && known.slice === slice) return known.text;
    const text = toText(slice);
    this.texts.set(name, { slice, text });
    return text;
  }
}
