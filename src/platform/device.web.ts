const key = 'corvane-device';

/** A browser counts as one device until its storage is cleared. */
export function deviceId(): string {
  const known = localStorage.getItem(key);
  if (known) return known;
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const id = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  localStorage.setItem(key, id);
  return id;
}

export const appVersion = () => '19.41.0';

/** A page cannot read its own address. */
export const ipAddress = async () => '0.0.0.0';
