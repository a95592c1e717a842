import type { PictureUrl } from '@/core/images';
import { action } from '@/core/requests/senders';
import { check, defineRequests, payment, query, type Sender } from '@/core/requests/table';
import { keyAndType, type StringOrNumber } from '../requests';

export type BuyCodesPackage = {
  id?: string;
  package_name?: string | null;
  /** Price of one code, before the `discount`. */
  amount?: StringOrNumber;
  discount?: StringOrNumber | null;
  image?: PictureUrl | null;
  /** What the package includes, as HTML. */
  inclusion?: string | null;
  package_code?: string;
  variant?: string | null;
};

export type BuyCodesOrder = Pick<BuyCodesPackage, 'package_code' | 'variant' | 'discount'> & {
  client_name: string;
  client_email: string;
  client_mobile: string;
  payment_type: string;
  quantity: string;
  upline: string;
};

export type Purchase = { trackno?: string; payment_type?: string };

export type NewTransactionRecord = Purchase &
  Pick<BuyCodesPackage, 'package_code' | 'amount' | 'discount'> & {
    quantity?: StringOrNumber;
    createdAT?: string;
  };

export type OldTransactionRecord = Purchase & { datetime?: string; status?: string };

/** `M` reads "(12) records found". */
export type Purchases<Item> = { M?: string; T_DATA?: Item[] };

/** For an empty list, the server may send only the text "(0) records found". */
const purchases = <Item>(
  sender: Sender<undefined, Purchases<Item>>,
): Sender<undefined, Purchases<Item>> => ({
  ...sender,
  isSuccessWithoutCode: ({ M }) => M?.startsWith('(0) record'),
});

const fixedFields = { country: 'PH' };

const orderAction = <Body extends BuyCodesOrder>(method: string) =>
  action<Body, { M?: string }>(`kzr_buycodes/${method}`, {
    sign: 'session',
    autoFields: ['ip_address'],
    fixedFields,
  });

export const { reducer: codeRequests, requests } = defineRequests('corvaneshop', {
  FetchBuyCodesPackage: query({
    ...keyAndType('FetchBuyCodesPackage', 'FETCH_BUYCODES'),
    keepNulls: true,
    send: {
      ...action<undefined, { M?: BuyCodesPackage[] }>('kzr_buycodes/fetch_kzr_packages', {
        fixedFields,
      }),
      isSuccessWithoutCode: ({ M }) => Array.isArray(M),
    },
  }),
  BuyCodesGetTransaction: query({
    ...keyAndType('BuyCodesGetTransaction', 'BUYCODES_GET_TRANSACTION'),
    send: purchases<NewTransactionRecord>(action('kzr_buycodes/new_buycodes_get_transaction')),
  }),
  PackageVariant: query({
    ...keyAndType('PackageVariant', 'BUYCODES_PACKAGE_VARIANT'),
    send: purchases<OldTransactionRecord>(
      action('kzr_buycodes/buykits_transaction_records', {
        sign: 'session',
        fixedFields: { packagetype: 0 },
      }),
    ),
  }),
  validateTransaction: check({
    ...keyAndType('validateTransaction', 'BUYCODES_VALIDATE_TRANSACTION'),
    send: {
      ...orderAction<BuyCodesOrder>('buycodes_validate'),
      isSuccessWithoutCode: ({ M }) => M,
    },
  }),
  submitTransaction: payment({
    ...keyAndType('submitTransaction', 'BUYCODES_SUBMIT_TRANSACTION'),
    send: orderAction<BuyCodesOrder & { transpass: string }>('buycodes_transaction'),
  }),
});
