import app from '../../app.json';
import { randomUUID } from './uuid';

const key = 'corvane-device';

/** A browser counts as one device until its storage is cleared. */
export function deviceId(): string {
  const known = localStorage.getItem(key);
  if (known) return known;
  const id = randomUUID();
  localStorage.setItem(key, id);
  return id;
}

/** A web page needs no app store, because it is always up to date. */
export const appStoreUrl = (): string | undefined => undefined;

export const appVersion = () => app.expo.version;

/** A web page can't read its IP address. */
export const ipAddress = async () => '0.0.0.0';
