import type { Row } from '@/components/lists/DetailRows';
import type { ColorName } from '@/core/colors';

type WithProduct = { product?: { product_name?: string; product_desc?: string } };

export type Product = WithProduct & { id?: string | number };

export type Voucher = WithProduct & {
  voucher_id?: string;
  tracking_no?: string;
  date_generated?: string;
  released_at?: string;
  claimed_at?: string;
  voucher_amount?: string | number;
  status?: string;
};

export type VoucherReceipt = Pick<
  Voucher,
  'voucher_id' | 'tracking_no' | 'date_generated' | 'voucher_amount'
> & {
  regcode?: string;
  pickupregcode?: string;
  pickup_outlet_name?: string;
  claimed_product?: string;
  date_released?: string;
  claimedAT?: string;
};

export const statusColors: Record<string, ColorName | undefined> = {
  OUTSTANDING: 'colorPrimary',
  READY_FOR_PICKUP: 'statusColor1',
  RELEASED: 'statusColor1',
  CONVERTED: 'statusColor1',
  CANCELLED: 'red',
};

export const productName = ({ product }: WithProduct) => product?.product_name || 'N/A';

export function productDescription({ product }: WithProduct) {
  const text = product?.product_desc || 'N/A';
  return text.length > 100 ? `${text.slice(0, 100)}...` : text;
}

const orEmpty = { emptyText: '' };

export const receiptRows = (receipt: VoucherReceipt): Row[] => [
  ['Regcode', receipt.regcode, orEmpty],
  ['Pickup Outlet Regcode', receipt.pickupregcode ?? 'N/A'],
  ['Pickup Outlet Name', receipt.pickup_outlet_name ?? 'N/A'],
  ['Voucher ID', receipt.voucher_id, orEmpty],
  receipt.claimed_product === undefined
    ? ['Converted Points', 2]
    : ['Claimed Product', receipt.claimed_product],
  ['Date Generated', receipt.date_generated, orEmpty],
  ['Date Released', receipt.date_released || 'N/A'],
  ['Date Claimed', receipt.claimedAT, orEmpty],
  ['Voucher Value', `PHP ${receipt.voucher_amount || '500.00'}`],
];
