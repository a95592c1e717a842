/*
 * Lists the channels and card services for cash-in and draws a logo for a channel when asked. The
 * procId ties the two routes together, since it ends the logo's address in the list. The exported
 * table also gives the fund request its channel limits, so changing a limit here changes both what
 * is shown and what is accepted.
 */
import { pictureReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { mobileAction, webGet } from '../core/routes.ts';

const online = 'ONLINE BANKING';
const counter = 'OVER-THE-COUNTER';
const bills = 'BILLS PAYMENT(E-WALLET ONLINE BANKING)';

/**
 * Only these two categories have a note of their own; channels with another category, or with
 * none, get the general remark in the table below.
 */
const notes: Record<string, string> = {
  [online]: 'Pay with your <b>online banking</b> account. A charge of PHP 15.00 is added.',
  [counter]: 'Show the reference number at <b>any branch</b>. A charge of PHP 15.00 is added.',
};

/** Columns: code, short name, long name, category, logo colour, and limits in pesos. */
export const channels = (
  [
    ['SUKI', 'Suki Mart', 'Suki Mart Counters', counter, '#d9480f', '50.00', '10000.00'],
    ['TAYO', 'Tayo Cash', 'Tayo Cash Outlets', counter, '#495057', '50.00', '25000.00'],
    ['BYAD', 'Bayan Pay', 'Bayan Payment Centers', counter, '', '20.00', '30000.00'],
    ['PYPL', 'PayPal', 'PayPal Account', undefined, '#1c3f94', '100.00', '100000.00'],
    ['ISLA', 'Isla Bank', 'Isla Bank Online', online, '#1864ab', '50.00', '50000.00'],
    [
      'TALA',
      'Tala Savings',
      'Tala Savings Bank Internet Banking',
      online,
      '#862e9c',
      '1.00',
      '1000000.00',
    ],
    ['BUKD', 'Bukid Bank', 'Bukid Rural Bank Online', online, '#2b8a3e', '50.00', '50000.00'],
    ['ABQR', 'QR Ph', 'QR Ph, from any bank or e-wallet', online, '#c92a2a', '1.00', '50000.00'],
    ['PITA', 'Pitaka', 'Pitaka Bills Payment', bills, '#0b7285', '20.00', '20000.00'],
  ] as const
).map(([procId, shortName, longName, category, colour, minAmount, maxAmount]) => ({
  procId,
  shortName,
  longName,
  category,
  colour,
  minAmount,
  maxAmount,
  remarks: notes[category ?? ''] ?? 'A charge of <b>PHP 15.00</b> is added.',
}));

/**
 * These go into the same list as the channels but have no procId, limits or logo.
 */
const services = ['Debit Card', 'Credit/Debit Card', 'Credit Card'].map((name) => ({
  name,
  category: 'OTHERS',
  isActive: true,
}));

/**
 * The colour is taken out of the reply and only decides whether there is a logo address: a channel
 * with a blank colour, such as BYAD, gets a blank logo.
 */
export default [
  mobileAction(':address+/kzr_funding_service/fetchServices', { isPublic: true }, ({ origin }) => ({
    DATA: [
      ...channels.map(({ colour, ...channel }) => ({
        ...channel,
        logo: colour && `${origin}/channel-logos/${channel.procId}`,
      })),
      ...services,
    ],
  })),

  webGet('/channel-logos/:code', { isPublic: true }, ({ params }) => {
    const { colour, shortName } =
      channels.find(({ procId }) => procId === params.code) ?? refuse('Logo not found.', 404);
    // Shortens a long name to its first word to fit the picture. "Suki Mart" becomes "Suki", "QR
    // Ph" has just five characters and stays whole, and "PayPal" has no space to cut at.
    const word = shortName.length > 5 ? shortName.split(' ')[0] : shortName;
    // The name and colour go into the markup as they are, so a short name in the table must not
    // contain & or <.
    return pictureReply(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 48"><rect width="96" height="48" rx="12" fill="${colour}"/><text x="48" y="32" font-family="sans-serif" font-size="22" font-weight="bold" text-anchor="middle" fill="#fff">${word}</text></svg>`,
    );
  }),
];
