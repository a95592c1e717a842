import { isRecord } from '@/core/api/http';
import { isPositiveAmount, sumAmounts, toCentavos } from '@/core/money';
import type { SessionRecord } from '@/core/session';
import { joinWords } from '@/core/text';
import { type CartEntry, quantityOf } from '../cartEntries';
import { acceptsGiftChecks } from '../products';
import type { OrderBody, ShippingRates, StringOrNumber } from '../requests';
import { multiplyPrice } from '../rules';

type PaymentMethod = 'WENZO' | 'Gift Check';

export const paymentTerms = ['For Delivery', 'For Pickup'] as const;

/** `column` is the location's field in the shipping rates. */
export const locations = [
  { id: 1, name: 'National Capital Region', column: 'manila_manila' },
  { id: 2, name: 'Luzon', column: 'manila_luzon' },
  { id: 3, name: 'Visayas', column: 'visayas_visayas' },
  { id: 4, name: 'Mindanao', column: 'mindanao_mindanao' },
  { id: 5, name: 'Island', column: 'manila_island' },
];

/** An outlet's `id` is its account code. */
export type Choices = {
  paymentMethod: PaymentMethod;
  paymentTerm: (typeof paymentTerms)[number];
  outlet?: { name: string; id: string | undefined };
  contactPerson?: string;
  contactno?: string;
  locationP?: (typeof locations)[number];
  province?: { name: string; id: StringOrNumber | undefined };
  city?: string;
  address?: string;
};

export type DeliveryInfo = Pick<
  Choices,
  'paymentMethod' | 'paymentTerm' | 'contactPerson' | 'contactno'
> & {
  product_total: number;
  address: string;
  shippingFee?: StringOrNumber;
  /** Account code of the outlet where the order is picked up. */
  outlet?: string;
};

export const isPickup = ({ paymentTerm }: { paymentTerm?: unknown }) =>
  paymentTerm === 'For Pickup';

/** Undefined if gift checks are chosen but can't pay for the product. */
export function unitPrice(entry: CartEntry, method: PaymentMethod) {
  // A missing price must not be shown as 0.00, because the server charges the real one.
  if (method === 'WENZO') return isPositiveAmount(entry.price) ? entry.price : Number.NaN;
  return acceptsGiftChecks(entry) ? entry.gc_price : undefined;
}

export const lineTotal = (entry: CartEntry, method: PaymentMethod) =>
  multiplyPrice(unitPrice(entry, method), quantityOf(entry));

export const subtotalOf = (entries: CartEntry[], method: PaymentMethod) =>
  sumAmounts(...entries.map((entry) => lineTotal(entry, method)));

/** Only the first record of the rates counts. */
export function shippingFee(
  choices: Choices,
  rates: ShippingRates = {},
): StringOrNumber | undefined {
  if (isPickup(choices)) return 0;
  const fee = Object.values(rates).find(isRecord)?.[
    choices.locationP?.column ?? ''
  ] as StringOrNumber;
  return fee !== '' && Number.isFinite(toCentavos(fee)) ? fee : undefined;
}

/** An unknown gift check balance does not prevent the order. */
export function checkoutError(entries: CartEntry[], choices: Choices, giftChecks?: StringOrNumber) {
  const { paymentMethod, outlet, contactPerson, contactno, locationP, province, city, address } =
    choices;
  const subtotal = subtotalOf(entries, paymentMethod);
  if (paymentMethod === 'Gift Check') {
    const notAllowed = entries.filter((entry) => !acceptsGiftChecks(entry));
    const codes = notAllowed.map(({ product_code }) => product_code).join(', ');
    if (notAllowed.length > 0)
      return `Purchased not successful. The following product codes are not allowed in the payment option: ${codes}.`;
    if (giftChecks !== undefined && toCentavos(giftChecks) < toCentavos(subtotal))
      return 'Insufficient GC amount!';
  }
  if (Number.isNaN(subtotal)) return 'A selected product has no price. Please remove it.';
  if (isPickup(choices)) return outlet ? undefined : 'Please complete pickup information!';
  const details = [contactPerson?.trim(), contactno, locationP, province, city, address?.trim()];
  return details.every(Boolean) ? undefined : 'Please complete delivery information!';
}

export function deliveryInfo(
  entries: CartEntry[],
  choices: Choices,
  rates?: ShippingRates,
): DeliveryInfo {
  const { paymentMethod, paymentTerm, outlet, contactPerson, contactno } = choices;
  const common = {
    paymentMethod,
    paymentTerm,
    product_total: subtotalOf(entries, paymentMethod),
    shippingFee: shippingFee(choices, rates),
  };
  if (isPickup(choices)) return { ...common, address: outlet?.name ?? '', outlet: outlet?.id };
  const { address, city, province, locationP } = choices;
  const parts = [address?.trim(), city, province?.name, locationP?.name];
  return { ...common, contactPerson, contactno, address: parts.join(' ') };
}

export function orderBody(
  entries: CartEntry[],
  info: DeliveryInfo,
  member: SessionRecord,
): OrderBody {
  const pickup = isPickup(info);
  const ownName = joinWords(member.FIRSTNAME, member.LASTNAME);
  return {
    contact_person: pickup ? ownName : (info.contactPerson ?? ''),
    contact_no: (pickup ? member.MOBILE : info.contactno) ?? '',
    outlet: pickup ? info.outlet : 'REG123',
    delivery_address: info.address,
    payment: info.paymentMethod === 'Gift Check' ? 'GC' : 'WENZO',
    cart: entries.map(({ cart }) => cart).join(','),
    shippingrates: info.shippingFee,
  };
}
