// What the three flight features share: markups, airports and receipts.

import { formatPesos, formatPesosWithCommas } from '../../core/formats.ts';
import { perMember, sessionOf } from '../../core/members.ts';
import { portalReceipt, rawReply } from '../../core/rawReply.ts';
import { refuse } from '../../core/refusal.ts';
import { action, webGet } from '../../core/routes.ts';
import { outOfSync } from '../../core/services.ts';
import { matching, oneOf, text, transpass, type Validator } from '../../core/validators.ts';
import { airportsIn } from './airports.ts';

export type FlightScope = 'domestic' | 'international';

/**
 * The features `domestic` and `international` send the session token a second time, as `SKT`, when
 * they search, price or book flights.
 */
export const SKT: Validator<void> = (token, member) => {
  if (sessionOf(token)?.member !== member) refuse(outOfSync, 410);
};

/** What each member has chosen to add to the price of flights, in centavos. */
export const markupOf = perMember<Record<FlightScope, number>>(() => ({
  domestic: 100_00,
  international: 250_00,
}));

const maxMarkup = { domestic: 500_00, international: 1000_00 };
const scopeOf = (type: 1 | 2): FlightScope => (type === 2 ? 'domestic' : 'international');
const markup_type = oneOf(1, 2);

const receipts = new Map<string, Record<string, string>>();

export const saveReceipt = (
  scope: FlightScope,
  trackingNumber: string,
  rows: Record<string, string>,
) => void receipts.set(`${scope}/${trackingNumber}`, rows);

const receiptPage = (scope: FlightScope) =>
  webGet(
    `/portal/ticketing_${scope}_receipt/:number`,
    { isPublic: true },
    ({ params: { number } }) => {
      const rows = receipts.get(`${scope}/${number}`) ?? refuse('Ticket not found.', 404);
      return portalReceipt('E-Ticket Receipt', { 'Tracking Number': number, ...rows });
    },
  );

export default [
  action('kzr_ticketing_service/fetch_markup', { schema: { markup_type } }, ({ member, body }) => ({
    MU: formatPesos(markupOf(member)[scopeOf(body.markup_type)]),
  })),
  action(
    'kzr_ticketing_service/update_markup',
    {
      sign: 'session',
      schema: {
        markup: matching(/^(\d+\.?\d{0,2}|\.\d{1,2})$/, 'must be an amount'),
        markup_type,
        transpass,
        ip_address: text,
      },
    },
    ({ member, body }) => {
      const scope = scopeOf(body.markup_type);
      const markup = Math.round(Number(body.markup) * 100);
      if (markup > maxMarkup[scope])
        refuse(`The maximum markup is PHP ${formatPesosWithCommas(maxMarkup[scope])}.`);
      markupOf(member)[scope] = markup;
    },
  ),

  webGet('/portal/domestic_airports', { isPublic: true }, () =>
    rawReply({
      S: 1,
      T_DATA: airportsIn('Philippines').map(({ City, Code }) => ({ name: City, code: Code })),
    }),
  ),
  webGet('/portal/intl_airports3', { isPublic: true, schema: { country: text } }, ({ body }) =>
    rawReply(airportsIn(body.country)),
  ),
  receiptPage('domestic'),
  receiptPage('international'),
];
