import { Linking } from 'react-native';
import { alert } from './alert';
import { openPage } from './openPage';

export const isWebUrl = (url: unknown): url is string =>
  typeof url === 'string' && /^https?:\/\//i.test(url);

/** Opens a web page outside the app. Returns whether that worked, and shows a message if not. */
export async function openLink(url: string): Promise<boolean> {
  const opened =
    isWebUrl(url) &&
    (await openPage(url).then(
      () => true,
      () => false,
    ));
  if (!opened) alert('Error', 'We could not open this link.');
  return opened;
}

/**
 * Browsers also take a `target`: with "_self", a link to another app leaves no empty tab behind.
 */
const linking: { openURL: (url: string, target?: string) => Promise<unknown> } = Linking;

const openApp = (url: string, errorMessage: string) =>
  linking.openURL(url, '_self').catch(() => alert('Error', errorMessage));

/** Web pages must not open files on the phone. */
const isFile = (url: string) => /^(file|content):/i.test(url);

/** Opens the first of these links that another app accepts. Returns whether one did. */
export async function openFirstAvailable(urls: readonly string[]): Promise<boolean> {
  for (const url of urls) {
    if (isFile(url)) continue;
    const opened = await linking.openURL(url, '_self').then(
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
