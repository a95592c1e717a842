/*
 * Sells packages of registration codes: it lists them, checks an order, takes the payment and
 * shows a receipt. Validation and purchase share `checkOrder`, so a purchase passes the same
 * checks even if the app skipped validating. A purchase then debits the wallet, issues codes under
 * a random tracking number and appears among the member's recent purchases. Receipts and the code
 * counter live in memory and are shared by all members.
 */
import { randomBytes } from 'node:crypto';
import { formatPesos, manilaDateTime } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { type Member, memberByCode, perMember } from '../core/members.ts';
import { pageReply, pictureReply, rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { action, webGet } from '../core/routes.ts';
import {
  email,
  ipAddress,
  matching,
  mobile,
  number,
  oneOf,
  type SchemaValues,
  text,
  transpass,
} from '../core/validators.ts';
import { drawProduct } from './drawings.ts';

/** Prices are in pesos. */
// biome-ignore format: one package in a line
const packages = [
  { id: '11', package_name: 'Starter Package', package_code: 'STARTER', amount: 800, discount: '150', colour: '#27ae60', inclusion: '<p>One&nbsp;retailer account, with <b>load</b> and bills payment.</p>' },
  { id: '12', package_name: 'Sub-Dealer Package', package_code: 'SUBDEALER', amount: 2500, discount: '0', colour: '#2d9cdb', inclusion: null },
  { id: '36', package_name: 'Staff Package', package_code: 'STAFF', amount: 1, discount: '0', colour: '#575652', inclusion: null },
  { id: '13', package_name: 'Global Dealer Package', package_code: 'DEALER', amount: 7998, discount: '500', colour: '#f2b01e', inclusion: '<p>A dealer account with every service, dealer prices in the shop and a place in the network.</p>' },
  { id: '14', package_name: 'Hub Package', package_code: 'HUB', amount: 25000, discount: '0', colour: '#853ccf', inclusion: '<p>A dealer account and an outlet of your own.</p>' },
];

/**
 * The package list and `checkOrder` must derive the variant in the same way, or orders for listed
 * packages would be refused.
 */
const variantOf = (id: string) => `V${id}`;

/** The registration codes of each purchase, by tracking number. */
const receipts = new Map<string, string[]>();
/**
 * One counter serves all purchases and only grows, so no code is issued twice.
 */
let lastCode = 500_000;

/** Tracking numbers are random, because anyone who knows one can open its receipt. */
const newTrackingNumber = () => `BC${randomBytes(6).toString('hex').toUpperCase()}`;

/**
 * Returns the tracking number so that callers can issue codes while they build a record. From
 * 500,000, a quantity of 3 gives 500001 to 500003 and leaves the counter at 500,003.
 */
function issueCodes(trackno: string, quantity: number) {
  receipts.set(
    trackno,
    Array.from({ length: quantity }, (_, index) => String(lastCode + index + 1)),
  );
  // Must follow the loop above, which still counts from the old value.
  lastCode += quantity;
  return trackno;
}

/** Purchases for the app's tabs "New Transactions" and "Old Transactions", newest first. */
const purchasesOf = perMember(({ userLevel }) => ({
  recent: [] as object[],
  old:
    userLevel === 6
      ? [
          {
            trackno: issueCodes(newTrackingNumber(), 1),
            payment_type: 'WENZO',
            datetime: '2023-06-14 10:32:05',
            status: 'COMPLETED',
          },
        ]
      : [],
}));

const recordsReply = (T_DATA: object[]) =>
  rawReply({ S: 1, M: `(${T_DATA.length}) records found`, T_DATA });

const country = oneOf('PH');
const deviceField = { dev_id: text };

/**
 * Shared by validation and purchase, which adds only the transaction password. `quantity` stays a
 * text here and becomes a number in `checkOrder`, while `discount` is converted at once.
 */
const orderFields = {
  ...deviceField,
  country,
  client_name: text,
  client_email: email,
  client_mobile: mobile,
  payment_type: oneOf('WENZO'),
  package_code: text,
  variant: text,
  quantity: matching(/^[1-9]\d?$/, 'must be a number from 1 to 99'),
  upline: text,
  ip_address: ipAddress,
  discount: number,
};

/**
 * Refuses an order that can't be bought; otherwise returns its package, quantity and total in
 * centavos. It changes nothing, so the validating route can call it without side effects.
 */
function checkOrder(member: Member, order: SchemaValues<typeof orderFields>) {
  // Code and variant must belong to the same package: STARTER with V12 finds nothing.
  const offer = packages.find(
    ({ id, package_code }) =>
      package_code === order.package_code && variantOf(id) === order.variant,
  );
  // Package 36 appears in the list but can't be bought.
  if (!offer || offer.id === '36') return refuse('This package is not available.');
  // The package keeps its discount as text, hence the conversion. The app's figure must agree with
  // the package's.
  if (order.discount !== Number(offer.discount)) refuse('discount does not match the package.');
  if (!memberByCode(order.upline)) refuse('Upline not found.');
  const quantity = Number(order.quantity);
  // Two Starter Packages cost (800 − 150) * 100 * 2 = 130,000 centavos. Rounding comes before
  // multiplying, so the total is a whole number of centavos per package.
  const total = Math.round((offer.amount - order.discount) * 100) * quantity;
  // A total equal to the balance is still accepted.
  if (total > member.wallets.Wallet) refuse('Insufficient balance.');
  return { offer, quantity, total };
}

export default [
  action('kzr_buycodes/fetch_kzr_packages', { schema: { ...deviceField, country } }, ({ origin }) =>
    rawReply({
      S: 1,
      M: packages.map(({ colour: _, ...offer }) => ({
        ...offer,
        variant: variantOf(offer.id),
        image: `${origin}/assets/images/packages/${offer.id}`,
      })),
    }),
  ),
  webGet('/assets/images/packages/:id', { isPublic: true }, ({ params }) => {
    // The picture is drawn on request in the package's colour; an unknown id gives 404.
    const { colour } =
      packages.find(({ id }) => id === params.id) ?? refuse('Picture not found.', 404);
    return pictureReply(drawProduct('box', colour, 'CORVANE'));
  }),

  action('kzr_buycodes/new_buycodes_get_transaction', { schema: deviceField }, ({ member }) =>
    recordsReply(purchasesOf(member).recent),
  ),
  action(
    'kzr_buycodes/buykits_transaction_records',
    { sign: 'session', schema: { ...deviceField, packagetype: oneOf(0) } },
    ({ member }) => recordsReply(purchasesOf(member).old),
  ),

  action(
    'kzr_buycodes/buycodes_validate',
    { sign: 'session', schema: orderFields },
    ({ member, body }) => void checkOrder(member, body),
  ),
  action(
    'kzr_buycodes/buycodes_transaction',
    { sign: 'session', schema: { ...orderFields, transpass } },
    ({ member, body }) => {
      // Checks again, since balance and input may have changed after a validation.
      const { offer, quantity, total } = checkOrder(member, body);
      // The debit comes before any code is issued, so if it refuses, there is neither a receipt
      // nor a record.
      const { trackingNumber } = debit(member, {
        type: 'buy codes',
        amount: total,
        trackingNumber: newTrackingNumber(),
      });
      // `unshift` keeps the newest purchase first. Issuing the codes here also stores the receipt
      // under the number that the record shows. `amount` is the price of one package before the
      // discount, not the total paid.
      purchasesOf(member).recent.unshift({
        trackno: issueCodes(trackingNumber, quantity),
        payment_type: body.payment_type,
        package_code: offer.package_code,
        amount: formatPesos(offer.amount * 100),
        discount: offer.discount,
        quantity,
        createdAT: manilaDateTime(),
      });
    },
  ),

  // Shows each registration code with its own PIN and tracking number. The real shop sends them by
  // e-mail.
  webGet('/portal/new_buycode_receipt/:trackno', { isPublic: true }, ({ params }) => {
    // The tracking number alone selects the receipt; the route asks for no session.
    const codes = receipts.get(params.trackno) ?? refuse('Receipt not found.', 404);
    // One number serves both columns: 500001 appears as CV500001 and OR500001.
    const lines = codes.map(
      (digits) => `<li>Registration code CV${digits}, PIN 123456, tracking number OR${digits}`,
    );
    return pageReply(
      `<body style="font-family:sans-serif"><h1>Receipt ${params.trackno}</h1><ol>${lines.join('')}</ol>`,
    );
  }),
];
