/*
 * Lets a member search their vouchers, see the products on offer, claim one or convert a voucher
 * to points, and fetch a receipt. Claiming and converting both take a voucher from findOutstanding
 * and overwrite its fields in place. Listings and receipts read the same per-member list, so
 * perMember has to hand out the same objects again for a change to show.
 */
import { manilaDateTime } from '../core/formats.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, jsonPost } from '../core/routes.ts';
import { number, optional, text } from '../core/validators.ts';

const products = [
  ['Barako Coffee, 20 sachets', 'Strong coffee from Batangas with muscovado sugar.'],
  [
    'Malunggay Capsules, family pack of three bottles',
    'Dried leaves from farms in Ilocos, ground and filled without additives. Each bottle holds sixty capsules and lasts for a month.',
  ],
  ['Calamansi Soap', null],
].map(([product_name, product_desc], index) => ({
  id: index + 1,
  product: { product_name, product_desc },
}));

/**
 * Numbers follow from the position in the list: for a regcode of X1234567 the third voucher gets
 * VC-1003 and VT123456703, as the regcode loses its first character.
 */
const vouchers = perMember(({ regcode }) =>
  (
    [
      ['OUTSTANDING', '500.00'],
      ['OUTSTANDING', '750.00'],
      ['RELEASED', '1000.00'],
      ['CANCELLED', '500.00'],
    ] as string[][]
  ).map(([status, voucher_amount], index) => {
    const used = status === 'RELEASED';
    return {
      id: index + 1,
      voucher_id: `VC-100${index + 1}`,
      tracking_no: `VT${regcode.slice(1)}0${index + 1}`,
      status,
      voucher_amount,
      product: used ? products[2].product : null,
      date_generated: '2026-03-02 09:15:00',
      claimed_at: used ? '2026-03-04 14:02:00' : null,
      released_at: used ? '2026-03-06 10:40:00' : null,
    };
  }),
);

/**
 * Both refusals must throw, because callers write to whatever comes back. Refusing every status
 * but OUTSTANDING is what stops a second claim or conversion.
 */
function findOutstanding(member: Member, id: string) {
  const voucher = vouchers(member).find(({ voucher_id }) => voucher_id === id);
  if (!voucher) refuse('Voucher not found.');
  return voucher.status === 'OUTSTANDING' ? voucher : refuse('This voucher has already been used.');
}

const voucherFields = { regcode: text, voucher_id: text };

/**
 * A missing search becomes the empty string, which every string contains, so the whole list comes
 * back.
 */
export default [
  jsonGet('/voucher/transaction', { schema: { search: optional(String) } }, ({ member, body }) =>
    vouchers(member).filter(({ voucher_id, tracking_no, product }) =>
      [voucher_id, tracking_no, product?.product_name].some((field) =>
        field?.toLowerCase().includes(body.search?.trim().toLowerCase() ?? ''),
      ),
    ),
  ),
  jsonGet('/voucher/products', { schema: { voucher_id: text } }, ({ member, body }) => {
    // The result is dropped: the call is here to refuse an unknown or spent voucher before
    // products are offered.
    findOutstanding(member, body.voucher_id);
    return products;
  }),
  jsonPost(
    '/voucher/claim',
    { schema: { ...voucherFields, product_id: number } },
    ({ member, body }) => {
      const { product } =
        products.find(({ id }) => id === body.product_id) ?? refuse('Product not found.');
      const claimed = { status: 'READY_FOR_PICKUP', product, claimed_at: manilaDateTime() };
      // The product was resolved first and findOutstanding runs before the assignment, so a
      // refusal leaves the voucher unchanged.
      Object.assign(findOutstanding(member, body.voucher_id), claimed);
    },
  ),
  jsonPost('/voucher/convert-to-points', { schema: voucherFields }, ({ member, body }) => {
    // product stays null, so the receipt of a converted voucher names no pickup place.
    const converted = { status: 'CONVERTED', claimed_at: manilaDateTime() };
    Object.assign(findOutstanding(member, body.voucher_id), converted);
  }),
  jsonGet('/voucher/receipt', { schema: { trackingno: text } }, ({ member, body }) => {
    const voucher = vouchers(member).find(({ tracking_no }) => tracking_no === body.trackingno);
    // The optional chain sends an unknown tracking number to this refusal too.
    if (!voucher?.claimed_at) refuse('There is no receipt for this voucher yet.');
    return {
      regcode: member.regcode,
      pickupregcode: voucher.product && 'H000120',
      pickup_outlet_name: voucher.product && 'Corvane Hub Quezon City',
      voucher_id: voucher.voucher_id,
      claimed_product: voucher.product?.product_name ?? null,
      date_generated: voucher.date_generated,
      date_released: voucher.released_at,
      claimedAT: voucher.claimed_at,
      tracking_no: voucher.tracking_no,
    };
  }),
];
