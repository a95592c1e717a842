import { Linking } from 'react-native';
import { alert } from './alert';

async function open(address: string, sorry: string) {
  try {
    await Linking.openURL(address);
  } catch {
    alert('Notice', sorry);
  }
}

/** Opens a web page outside the app; an address of another kind is refused. */
export function openLink(address: string) {
  const sorry = 'This link cannot be opened.';
  return /^https?:\/\//i.test(address) ? open(address, sorry) : alert('Notice', sorry);
}

export const sendMail = (to: string, subject = '') =>
  open(
    `mailto:${to}?subject=${encodeURIComponent(subject)}`,
    `No mail app was found. Write to ${to}.`,
  );

export const callNumber = (number: string) =>
  open(`tel:${number.replace(/[^\d+]/g, '')}`, `This device cannot call. The number is ${number}.`);
