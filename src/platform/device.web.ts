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

/** A page is always the newest. */
export const appStoreUrl = (): string | undefined => undefined;

export const appVersion = () => '19.41.0';

/** A page cannot read its own address. */
export const ipAddress = async () => '0.0.0.0';
