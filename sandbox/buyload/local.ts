/*
 * Sells Philippine phone load and prepaid cards from fixed price lists. The lists are built when
 * the module loads, and `orders` turns the regular and special plans into the exact requests that
 * buy them. A purchase finds its plan or card first and then goes through `sell`, which takes the
 * listed price and looks at what the member has already bought that day to decide on an OTP. The
 * same daily sum answers the request for the day's total.
 */
import { isDeepStrictEqual } from 'node:util';
import { manilaDate } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import type { Member } from '../core/members.ts';
import { findVerifiedOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost, mobileAction } from '../core/routes.ts';
import { ipAddress, matching, number, oneOf, optional, text } from '../core/validators.ts';

/**
 * The position gives each network its code, from "1" for SMART to "5" for PLDT, and the codes are
 * part of the SKUs. Add new networks at the end, or the existing codes change.
 */
const networks = ['SMART', 'GLOBE', 'SUN', 'DITO', 'PLDT'];
const networkCodeOf = (network: string) => String(networks.indexOf(network) + 1);

/**
 * Makes 40 plans, eight for each network. GLOBE with 50 pesos gets the plan code "GLOBE50" and the
 * SKU "R200050": network code 2, then the amount padded to five digits.
 */
const regular = networks.flatMap((telcoName) =>
  [1000, 500, 300, 100, 50, 30, 20, 10].map((amount) => ({
    plancode: `${telcoName}${amount}`,
    telcoName,
    telcoCode: networkCodeOf(telcoName),
    amount,
    sku: `R${networkCodeOf(telcoName)}${String(amount).padStart(5, '0')}`,
  })),
);

/** Columns: network, code, price in pesos, title and contents. */
const special = (
  [
    ['GLOBE', 'GTEXT20', 20, 'Text All Day', '<b>Unlimited texts</b> to all networks for 1 day'],
    [
      'GLOBE',
      'GSURF99',
      99,
      'Surf and Stream 99',
      '<b>2 GB</b> for all sites, <b>1 GB</b> a day for videos, valid for 7 days',
    ],
    [
      'GLOBE',
      'GFAMILY599',
      599,
      'Family Bundle with Unlimited Calls, Texts and Home Internet Sharing for 30 Days',
      '<p>Unlimited calls and texts to all networks, <b>30 GB</b> to share among up to five numbers, <b>1 GB</b> a day for videos, music and games, and free texts to 25 countries.</p>',
    ],
    ['SMART', 'SCALL30', 30, 'Calls 30', '<b>60 minutes</b> to all networks for 3 days'],
    ['SMART', 'SDATA149', 149, 'Data 149', '<b>6 GB</b> for all sites, valid for 7 days'],
    ['SMART', 'SDATA299', 299, 'Data 299', '<b>14 GB</b> for all sites, valid for 30 days'],
    ['DITO', 'DSTART39', 39, 'Starter 39', '<b>2 GB</b> and unlimited texts for 3 days'],
  ] as const
).map(([TELCO, plancode, amount, description, inclusion]) => ({
  TELCO,
  telcoCode: networkCodeOf(TELCO),
  plancode,
  amount,
  description,
  inclusion,
}));

/** Columns: category, code, price in pesos, name and description. */
const cards = (
  [
    ['OTHERS', 'TV300', 300, 'Isla Cable TV 300', '30 days of 60 channels'],
    ['GAME CARD', 'BALANGAY100', 100, 'Balangay Online 100', '105 shells for all game worlds'],
    ['GAME CARD', 'BALANGAY500', 500, 'Balangay Online 500', '560 shells for all game worlds'],
    ['GAME CARD', 'TALA250', 250, 'Tala Arena 250', '250 star points and a weekly chest'],
    ['CALL CARD', 'TAWAG100', 100, 'Tawag Abroad 100', '40 minutes to the Gulf states'],
    ['CALL CARD', 'TAWAG300', 300, 'Tawag Abroad 300', '130 minutes to the Gulf states'],
  ] as const
).map(([category, plancode, amount, productname, description]) => ({
  'CATEGORY DESC': category,
  plancode,
  amount,
  productname,
  description,
}));

/** For each plan, the exact values that a purchase must send. */
const orders = [
  ...regular.map(({ plancode, telcoName, telcoCode, sku, amount }) => ({
    plancode,
    telco: telcoName === 'DITO' ? '5' : telcoCode,
    sku,
    amount,
    loadType: undefined,
  })),
  ...special.map(({ plancode, telcoCode, amount }) => ({
    plancode,
    telco: telcoCode,
    sku: plancode,
    amount,
    loadType: 'special',
  })),
];

/** In pesos. Load abroad does not count. */
const loadBoughtOn = (member: Member, day: string) =>
  member.report
    .filter((line) => line.transType === 'buy load' && manilaDate(line.createdAt) === day)
    .reduce((total, { amount }) => total + amount, 0);

/**
 * `findVerifiedOtp` and `debit` must get the same purpose, so that the OTP found is the one used.
 */
const purpose = 'bills payment';

/**
 * Once a member has bought load for more than 2,000.00 on a day, each further purchase needs an
 * OTP. A purchase that needs none still uses up a verified OTP.
 */
function sell(member: Member, pesos: number) {
  // The sum is taken before the debit and leaves out the present purchase. With 1,900 bought so
  // far, another 500 needs no OTP, but the one after it does, at 2,400. A sum of exactly 2,000 is
  // still free.
  const needsOtp = loadBoughtOn(member, manilaDate(Date.now())) > 2000;
  const hasOtp = findVerifiedOtp(member.regcode, purpose) !== undefined;
  // Prices in the lists are in pesos and the debit takes hundredths, so 99 becomes 9900.
  const { trackingNumber } = debit(member, {
    type: 'buy load',
    wallet: 'Load Wallet',
    amount: pesos * 100,
    otpPurpose: needsOtp || hasOtp ? purpose : undefined,
  });
  return { TI: trackingNumber };
}

/**
 * Accepts a time in UTC, ending in "Z", with or without fractions of a second. One with an offset
 * such as "+08:00" is refused.
 */
const time = matching(/^\d{4}-\d\d-\d\dT[\d:.]+Z$/, 'must be a time');
/**
 * Allows both "09171234567" and "639171234567".
 */
const anyMobile = matching(/^\d{11,12}$/, 'must be a mobile number');

export default [
  mobileAction('kzr_tolvo_api/availablePlancode/RegularLoad', {}, () => ({ D: regular })),
  mobileAction('kzr_tolvo_api/availablePlancode/SpecialLoad', {}, () => ({ D: special })),
  mobileAction('kzr_tolvo_api/availablePlancode/PrepaidCards', { sign: 'session' }, () => ({
    D: cards,
  })),

  jsonPost('/loading/daily_total_transaction', { schema: { date: time } }, ({ member, body }) =>
    loadBoughtOn(member, manilaDate(body.date)),
  ),

  mobileAction(
    'kzr_airtime_loading/glyph_buy_order',
    {
      sign: 'transaction',
      schema: {
        mobile: anyMobile,
        plancode: text,
        telco: text,
        sku: text,
        amount: number,
        loadType: optional(oneOf('special')),
        ip: ipAddress,
      },
    },
    ({ member, body: { mobile, ip, ...requested } }) => {
      // What remains without `mobile` and `ip` must equal an entry of `orders` in full, so a
      // changed price or SKU finds nothing. The strict comparison tells a key that holds undefined
      // from a missing key, which is why regular plans spell out `loadType: undefined`. For
      // regular DITO load, `telco` must be "5", although the list shows code "4".
      const order = orders.find((each) => isDeepStrictEqual(each, requested));
      if (!order) refuse('This plan is not available.');
      // Special plans need the form "09...". Regular load also takes the other numbers that
      // `anyMobile` allows.
      if (order.loadType && !mobile.startsWith('09')) refuse('Invalid mobile number.');
      return sell(member, order.amount);
    },
  ),

  mobileAction(
    'kzr_airtime_loading/lccard_loading_v2',
    { sign: 'transaction', schema: { mobile: anyMobile, syscode: text, ip: ipAddress } },
    ({ member, body }) => {
      const card = cards.find(({ plancode }) => plancode === body.syscode);
      // The request has no price, so it comes from the list. An unknown code is refused while the
      // argument is worked out, before `sell` starts.
      return sell(member, card?.amount ?? refuse('This card is not available.'));
    },
  ),
];
