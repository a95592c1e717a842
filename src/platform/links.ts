import { Linking } from 'react-native';
import { alert } from './alert';
import { openPage } from './openPage';

/** Opens a web page outside the app and tells whether it did; if not, the member has been told. */
export async function openLink(address: string): Promise<boolean> {
  const isWebPage = /^https?:\/\//i.test(address);
  const opened =
    isWebPage &&
    (await openPage(address).then(
      () => true,
      () => false,
    ));
  if (!opened) alert('Notice', 'This link cannot be opened.');
  return opened;
}

/** A browser has targets: in a new tab these links would leave an empty page behind. */
const apps: { openURL: (address: string, target?: string) => Promise<unknown> } = Linking;

const openApp = (address: string, missing: string) =>
  apps.openURL(address, '_self').catch(() => alert('Error', missing));

export const openMessenger = (thread: string) =>
  openApp(`fb-messenger://user-thread/${thread}`, 'Messenger app is not installed');

export const callNumber = (number: string) =>
  openApp(`tel:${number.replace(/[^\d+]/g, '')}`, 'Phone dialer is not supported.');

export const sendMail = (to: string, subject: string) =>
  openApp(`mailto:${to}?subject=${encodeURIComponent(subject)}`, 'Gmail app is not installed.');
