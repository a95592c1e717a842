import { Linking } from 'react-native';
import { alert } from './alert';
import { openPage } from './openPage';

export const isWebUrl = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

/** Opens a web page outside the app. Returns whether that worked, and shows a message if not. */
export async function openLink(address: string): Promise<boolean> {
  const opened =
    isWebUrl(address) &&
    (await openPage(address).then(
      () => true,
      () => false,
    ));
  if (!opened) alert('Error', 'We could not open this link.');
  return opened;
}

/** In a browser, `target` keeps these links from leaving an empty tab behind. */
const apps: { openURL: (address: string, target?: string) => Promise<unknown> } = Linking;

const openApp = (address: string, missing: string) =>
  apps.openURL(address, '_self').catch(() => alert('Error', missing));

/** Web pages must not open files on the phone. */
const isFile = (address: string) => /^(file|content):/i.test(address);

/** Tries to open a web page's links in other apps, until one works. Returns whether any did. */
export async function openFirstAvailable(addresses: readonly string[]): Promise<boolean> {
  for (const address of addresses) {
    if (isFile(address)) continue;
    const opened = await apps.openURL(address, '_self').then(
      () => true,
      () => false,
    );
    if (opened) return true;
  }
  return false;
}

export const openMessenger = (thread: string) =>
  openApp(`fb-messenger://user-thread/${thread}`, 'Messenger app is not installed');

export const callNumber = (number: string) =>
  openApp(`tel:${number.replace(/[^\d+]/g, '')}`, 'Phone dialer is not supported.');

export const sendMail = (to: string, subject: string) =>
  openApp(`mailto:${to}?subject=${encodeURIComponent(subject)}`, 'Gmail app is not installed.');
