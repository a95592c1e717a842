import { validEmail } from '@/components/form/useForm';
import { recordsIn } from '@/core/api/recordsIn';
import { isAmount, toCentavos } from '@/core/money';
import type { BuyCodesPackage, Purchase, Purchases } from './requests';

/** Leaves out packages without a price, unlike free ones, and one that the app doesn't sell. */
export const packagesForSale = (packages?: BuyCodesPackage[]) =>
  recordsIn(packages).filter(
    (item) => item.id !== '36' && isAmount(item.amount) && unitPrice(item) >= 0,
  );

export const hasDiscount = ({ discount }: BuyCodesPackage) => toCentavos(discount) !== 0;

export const unitPrice = ({ amount, discount }: BuyCodesPackage) =>
  (toCentavos(amount) - toCentavos(discount)) / 100;

export const inclusionText = (html: string) =>
  String(html)
    .replace(/<[^>]+>/g, '')
    .replace(/&nbsp;?/g, ' ')
    .trim();

const required = 'This field is required';

export const orderFields = [
  { key: 'client_name', label: 'Client Name', icon: 'user', required },
  {
    key: 'client_email',
    label: 'Email Address',
    icon: 'email',
    autoCapitalize: 'none',
    required,
    rules: [validEmail],
  },
  {
    key: 'client_mobile',
    label: 'Mobile Number',
    icon: 'mobile',
    maxLength: 11,
    required,
    rules: [(text: string) => text.length !== 11 && 'Invalid mobile number'],
  },
  { key: 'upline', label: 'Upline', icon: 'user', required },
  { key: 'quantity', label: 'Quantity', icon: 'code', required },
  {
    key: 'payment_type',
    label: 'Payment Option',
    icon: 'wallet',
    kind: 'choice',
    options: ['WENZO'],
    required,
  },
] as const;

export const countIn = (reply?: Purchases<unknown>) =>
  Number(/^\(?(\d+)/.exec(String(reply?.M))?.[1] ?? 0);

export const pageSize = 5;

export function shownPurchases<Item extends Purchase>(
  records: Item[],
  search: string,
  size: number,
) {
  const startingWith = (text: string) =>
    records.filter(({ trackno = '' }) => String(trackno).startsWith(text));
  const isFull = size <= records.length;
  return search
    ? {
        items: startingWith(search.toUpperCase()),
        showsEnd: isFull && startingWith(search).length > 0,
      }
    : { items: records.slice(0, size), hasMore: isFull };
}
