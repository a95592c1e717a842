import { Linking } from 'react-native';
import { alert } from './alert';

/** Opens a web page outside the app; an address of another kind is refused. */
export function openLink(address: string) {
  const refuse = () => alert('Notice', 'This link cannot be opened.');
  return /^https?:\/\//i.test(address) ? Linking.openURL(address).catch(refuse) : refuse();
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
