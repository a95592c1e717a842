/*
 * Takes shop orders, paid from the wallet or with gift checks, and lets a test control claim or
 * cancel them. A purchase reads the cart, adds shipping and pays before it lowers the stock and
 * stores the order, so a refusal on the way leaves stock and orders as they were. Purchases and
 * refunds both go through `changeWallet`, which moves the money and writes the record. Amounts are
 * in centavos until a reply formats them.
 */
import { formatPesos, manilaDateTime } from '../core/formats.ts';
import { credit, debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl } from '../core/routes.ts';
import {
  digits,
  matching,
  number,
  oneOf,
  optional,
  type SchemaValues,
  text,
} from '../core/validators.ts';
import { deliveryFeeTo, outlets } from './places.ts';
import { ip_address, productsByCode } from './products.ts';

type Wallet = 'WENZO' | 'GC';

/**
 * `cart` is the text as sent, and `lines` its parsed form, which points to the shared products so
 * that a cancellation can return their stock. `total` includes shipping, in centavos.
 */
type Order = {
  trackingNo: string;
  wallet: Wallet;
  total: number;
  remarks: string;
  date: string;
  cart: string;
  lines: ReturnType<typeof linesOf>;
};

/**
 * `giftChecks` is a balance in centavos that only this shop keeps. Orders and records are newest
 * first.
 */
const accountOf = perMember(() => ({
  giftChecks: 2000_00,
  orders: [] as Order[],
  records: [] as object[],
}));

/**
 * Turns a cart such as "P100|2,P500|1" into priced lines. It relies on the pattern in
 * `orderFields`, which guarantees a code and a positive count in each part.
 */
function linesOf(member: Member, cart: string, wallet: Wallet) {
  const parts = cart.split(',').map((part) => part.split('|'));
  return parts.map(([code = '', count]) => {
    const product = productsByCode.get(code) ?? refuse(`${code} is not available.`);
    const quantity = Number(count);
    if (quantity > product.stock)
      refuse(`Not enough stock for ${product.name}: ${product.stock} left.`);
    const price = member.userLevel === 6 ? product.dealerPrice : product.price;
    // Gift checks have one price for all members, dealers included. The line keeps the ordinary
    // `price` beside the `amount` paid: two P100 cost a non-dealer 20,150 centavos from the
    // wallet, but 24,200 in gift checks.
    const paid = wallet === 'GC' ? product.giftPrice : price;
    if (paid === undefined) refuse(`${product.name} cannot be paid with gift checks.`);
    return { code, product, quantity, price, amount: paid * quantity };
  });
}

/**
 * Counts refunds as well as payments, across all members, so that tracking numbers don't repeat.
 */
let giftPayments = 0;

/**
 * A negative `change` pays, a positive one refunds. The check precedes any change, so a refusal
 * leaves balance and counter alone. The returned balances are in pesos.
 */
function changeGiftChecks(member: Member, change: number) {
  const account = accountOf(member);
  const before = account.giftChecks;
  if (before + change < 0) refuse('Insufficient gift check balance.');
  account.giftChecks += change;
  giftPayments += 1;
  return {
    trackingNumber: `GC${String(giftPayments).padStart(8, '0')}`,
    balanceBefore: before / 100,
    balanceAfter: account.giftChecks / 100,
  };
}

/** `change` is in centavos. */
function changeWallet(member: Member, wallet: Wallet, change: number, transaction_desc: string) {
  // `debit` and `credit` take a positive amount, so the sign selects the function; gift checks
  // take the signed change directly. If the payment is refused, no record is written below.
  const { trackingNumber, balanceBefore, balanceAfter } =
    wallet === 'GC'
      ? changeGiftChecks(member, change)
      : (change < 0 ? debit : credit)(member, { type: 'corvane shop', amount: Math.abs(change) });
  accountOf(member).records.unshift({
    wallet,
    Date: manilaDateTime(),
    trackingNo: trackingNumber,
    transaction_desc,
    amount: formatPesos(change),
    balanceBefore,
    balanceAfter,
  });
  return trackingNumber;
}

/**
 * The cart pattern refuses counts of zero and leading zeros: "P100|2" passes, "P100|0" doesn't.
 */
const orderFields = {
  ip_address,
  contact_person: text,
  contact_no: digits,
  outlet: text,
  delivery_address: text,
  payment: oneOf('WENZO', 'GC'),
  cart: matching(/^[^|,]+\|[1-9]\d*(,[^|,]+\|[1-9]\d*)*$/, 'must be product codes with quantities'),
  shippingrates: optional(number),
};

/** Deliveries have this code instead of an outlet's. */
const noOutlet = 'REG123';

/**
 * Returns the shipping cost in centavos: nothing for a pickup, otherwise the fee for the address.
 * A pickup needs area and code of the same outlet.
 */
function shippingOf({ outlet, delivery_address, shippingrates }: SchemaValues<typeof orderFields>) {
  const isAtOutlet = outlets.some(
    ({ Area, Regcode }) => Area === delivery_address && Regcode === outlet,
  );
  if (outlet !== noOutlet && !isAtOutlet) refuse('Outlet not found.');
  // Fees are texts in pesos: "120.50" becomes 120.5 and is returned as 12,050. An address without
  // a known destination has no fee and is refused.
  const fee = isAtOutlet
    ? 0
    : Number(deliveryFeeTo(delivery_address) ?? refuse('We do not deliver to this address.'));
  // The app's rate is only compared; the amount charged comes from the fee found here.
  if (shippingrates !== fee) refuse('shippingrates does not match the address.');
  return Math.round(fee * 100);
}

/**
 * `price` is for one piece, while `discountedprice` covers the whole line: two P100 show 100.75
 * and 201.50 pesos' worth.
 */
const purchaseOf = ({ trackingNo, remarks, date, cart, lines }: Order) => ({
  trackingNo,
  remarks,
  date_purchased: date,
  cart_content: cart,
  Cart: lines.map(({ code, product, quantity, price, amount }) => ({
    product_code: code,
    product_name: product.name,
    product_desc: product.description,
    price: formatPesos(price),
    quantity,
    discountedprice: formatPesos(amount),
  })),
});

/**
 * The keys are the values that a request sends as `task`, and the validator below is built from
 * them, so a new entry needs no other change.
 */
const tasks = {
  GetOutlet: () => outlets,
  getwallet: (member: Member) => [
    { Wenzo: formatPesos(member.wallets.Wallet), GC: formatPesos(accountOf(member).giftChecks) },
  ],
  GetPurchases: (member: Member) => accountOf(member).orders.map(purchaseOf),
  TRANSACTION: (member: Member) => accountOf(member).records,
};

const task = oneOf(...(Object.keys(tasks) as (keyof typeof tasks)[]));

export default [
  action(
    'kzr_mlm_test/mlm_get_purchase',
    { sign: 'session', schema: { ip_address, task, trackingno: optional(text) } },
    ({ member, body }) => ({
      Data: tasks[body.task](member),
    }),
  ),

  action(
    'kzr_mlm_test/mlm_payout',
    { sign: 'session', schema: orderFields },
    ({ member, body }) => {
      const { payment: wallet, cart } = body;
      const lines = linesOf(member, cart, wallet);
      // The sum starts with the shipping: two P100 sent to Luzon make 12,050 + 20,150 = 32,200.
      const total = lines.reduce((sum, { amount }) => sum + amount, shippingOf(body));
      const trackingNo = changeWallet(member, wallet, -total, 'Product purchase');
      // Follows the payment, because a refused payment must not take stock.
      for (const { product, quantity } of lines) product.stock -= quantity;
      // The prefix "FOR " marks an order as open; the test control below looks for it.
      const remarks = body.outlet === noOutlet ? 'FOR DELIVERY' : 'FOR PICKUP';
      accountOf(member).orders.unshift({
        trackingNo,
        wallet,
        total,
        remarks,
        date: manilaDateTime(),
        cart,
        lines,
      });
      return { TN: trackingNo };
    },
  ),

  // Without `trackingNo`, this changes the newest open order.
  testControl(
    'shop/order',
    { schema: { trackingNo: optional(text), remarks: oneOf('CLAIMED', 'CANCELLED') } },
    ({ member, body }) => {
      const open = accountOf(member).orders.filter(({ remarks }) => remarks.startsWith('FOR '));
      // Without a number in the request, an order's number is compared with itself, so the first
      // and therefore newest open order matches.
      const order =
        open.find(({ trackingNo }) => trackingNo === (body.trackingNo ?? trackingNo)) ??
        refuse('Open order not found.');
      // The new remark closes the order, so it can't be cancelled and refunded a second time.
      order.remarks = body.remarks;
      if (body.remarks === 'CLAIMED') return;
      // Refunds the full total, shipping included, to the balance that paid.
      changeWallet(member, order.wallet, order.total, `Refund of ${order.trackingNo}`);
      for (const { product, quantity } of order.lines) product.stock += quantity;
    },
  ),
];
