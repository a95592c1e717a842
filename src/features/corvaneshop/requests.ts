import { ApiConfig } from '@/core/api/config';
import { type ApiError, mayHaveActed } from '@/core/api/http';
import type { PictureUrl } from '@/core/images';
import { sendAndCheck } from '@/core/requests/checkReply';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { joinWords } from '@/core/text';
import { changeCart } from './cart';
import { removeOrdered, selectOrder } from './cartEntries';

/** The server sends codes and amounts sometimes as text, sometimes as numbers. */
export type StringOrNumber = string | number;

export type ShopProduct = {
  product_code: string;
  product_name?: string;
  product_desc?: string;
  price?: StringOrNumber;
  dealer_price?: StringOrNumber;
  /** "0" if gift checks can't pay for the product. */
  gc_allow?: string;
  gc_price?: StringOrNumber;
  pv?: StringOrNumber;
  /** The weight in kilograms. */
  weight?: StringOrNumber;
  inventory?: StringOrNumber;
  product_image?: PictureUrl;
};

export type PurchaseLine = Pick<
  ShopProduct,
  'product_code' | 'product_name' | 'product_desc' | 'price'
> & { quantity?: StringOrNumber; discountedprice?: StringOrNumber };

export type PurchaseRecord = {
  /** The order's status. */
  remarks?: string;
  date_purchased?: string;
  /** Codes and quantities, such as "P100|3,P200|1". */
  cart_content?: string;
  Cart?: PurchaseLine[];
};

/** A purchase or a wallet transaction. A transaction of the wallet "PV" has a purchase's fields. */
export type ShopRecord = PurchaseRecord & {
  wallet?: string;
  Date?: string;
  trackingNo?: string;
  transaction_desc?: string;
  amount?: StringOrNumber;
  balanceBefore?: StringOrNumber;
  balanceAfter?: StringOrNumber;
};

type Outlet = { Area?: string; Regcode?: string };
type Province = { province_id?: StringOrNumber; province_name?: string };

const findPurchases =
  'search for "Corvane Shop", open it and press "My Purchases", the second icon at the upper right.';

/**
 * Each record has the fees of all routes, in fields such as `manila_luzon`. The records come as a
 * list, or as an object with any keys.
 */
export type ShippingRates = Record<string, unknown>;

export type OrderBody = {
  contact_person: string;
  contact_no: string;
  outlet?: string;
  delivery_address: string;
  payment: 'WENZO' | 'GC';
  cart: string;
  shippingrates?: StringOrNumber;
};

export const allProductsBody = { product_code: '', product_type: '', product_category: '' };

const shop = <Body extends object | undefined, Reply>(method: string, fixedFields?: object) =>
  action<Body, Reply>(`kzr_mlm_test/${method}`, {
    sign: 'session',
    fixedFields: { ...fixedFields, ip_address: ApiConfig.placeholderIp },
  });

const order = shop<OrderBody, { TN?: StringOrNumber }>('mlm_payout');

/**
 * Deselects the items before sending, since the app may close before the reply arrives; only a
 * refusal selects them again. A success removes them from the cart, even if the member has left the
 * page.
 */
const orderAndUpdateCart: typeof order = {
  async send(body) {
    await changeCart(selectOrder(body.cart, false));
    try {
      const reply = await sendAndCheck(order, body, 'payment');
      await changeCart(removeOrdered(body.cart));
      return reply;
    } catch (error) {
      if (!mayHaveActed(error as ApiError)) await changeCart(selectOrder(body.cart, true));
      throw error;
    }
  },
  read: (stored) => stored as { TN?: StringOrNumber },
};

export const keyAndType = (name: string, type: string) =>
  ({ key: `${name}Response`, type, startSuffix: 'INPROGRESS' }) as const;

export const { reducer: shopRequests, requests } = defineRequests('corvaneshop', {
  FetchProductList: query({
    ...keyAndType('FetchProductList', 'FETCH_PRODUCT_LIST'),
    keepOnError: true,
    send: requireInReply<ShopProduct[], typeof allProductsBody>(
      shop('fetch_product_list'),
      Array.isArray,
    ),
  }),
  FetchProvince: query({
    ...keyAndType('FetchProvince', 'FETCH_PROVINCE'),
    send: action<{ location_id?: number }, Province[]>('kzr_mlm_location/MLMProvince'),
  }),
  FetchCity: query({
    ...keyAndType('FetchCity', 'FETCH_CITY'),
    send: action<{ province_id?: StringOrNumber }, { city_name?: string }[]>(
      'kzr_mlm_location/MLMCity',
    ),
  }),
  FetchOutlet: query({
    ...keyAndType('FetchOutlet', 'FETCH_OUTLET'),
    send: shop<undefined, { Data?: Outlet[] }>('mlm_get_purchase', { task: 'GetOutlet' }),
  }),
  FetchWallet: query({
    ...keyAndType('FetchWallet', 'FETCH_WALLET'),
    send: shop<undefined, { Data?: { Wenzo?: StringOrNumber; GC?: StringOrNumber }[] }>(
      'mlm_get_purchase',
      {
        task: 'getwallet',
      },
    ),
  }),
  FetchShippingRate: query({
    ...keyAndType('FetchShippingRate', 'FETCH_SHIPPING_RATE'),
    send: action<undefined, ShippingRates>('kzr_mlm_location/ShippingRate', { sign: 'session' }),
  }),
  MLMPayout: payment({
    ...keyAndType('MLMPayout', 'FETCH_MLM_PAYOUT'),
    unknownOutcomeMessage: `We did not get a clear response, so this order may have gone through. Before you order again, ${findPurchases}`,
    successMessage: ({ TN }) =>
      `${joinWords('It was accepted.', TN && `Transaction No. ${TN}.`)} To see it, ${findPurchases}`,
    send: orderAndUpdateCart,
  }),
  FetchPurchase: query({
    ...keyAndType('FetchPurchase', 'FETCH_PURCHASE'),
    send: shop<{ task: 'GetPurchases' | 'TRANSACTION' }, { Data?: ShopRecord[] }>(
      'mlm_get_purchase',
      { trackingno: '' },
    ),
  }),
});
