import type { JsonReply } from '@/core/api/jsonApi';
import { jsonPost, uploadPhotoFirst } from '@/core/requests/senders';
import { defineRequests, query, request } from '@/core/requests/table';
import { keyAndType, type ShopProduct, type StringOrNumber } from '../requests';

export type SellerProduct = ShopProduct & {
  category?: string;
  /** The status is 0 if the seller has taken the product off sale. */
  status?: StringOrNumber;
  /** Whether the product is approved: "PENDING", "APPROVED" or "DENIED". */
  remarks?: string;
  /** Why the product was denied. */
  comment?: string;
};

export type ProductBody = {
  /** The code of the denied product that this one replaces. */
  old_product?: string;
  seller_regcode: string;
  product_code: string;
  product_name: string;
  product_desc: string;
  price: number;
  weight: number;
  inventory: number;
  category: string;
  product_image: string;
};

export type Review = 'PENDING' | 'APPROVED' | 'DENIED';

export type Uploads = Partial<Record<Review, { count?: StringOrNumber; data?: SellerProduct[] }>>;

const postAsMember = <Body extends object | undefined, Data>(path: string) =>
  jsonPost<Body, Data>(path, { autoFields: ['regcode'] });

/** Requests that add or change a product report success only by a message. */
const isSuccessWithoutCode = ({ message }: JsonReply) => message;

const submission = (name: string, type: string, method: string) =>
  request({
    ...keyAndType(name, type),
    unknownOutcomeMessage:
      'We did not get a clear response, so this product may have been submitted. Before you submit it again, search for "Market Place", open it and check "Upload Status".',
    send: uploadPhotoFirst(
      { ...jsonPost<ProductBody, unknown>(`/v2-seller-portal/${method}`), isSuccessWithoutCode },
      'product_images',
      'product_image',
    ),
  });

export const { reducer: sellerRequests, requests } = defineRequests('corvaneshop', {
  NewProducts: submission('NewProducts', 'NEW_PRODUCT', 'add_products'),
  UpdateProducts: submission('UpdateProducts', 'UPDATE_PRODUCT', 'update_product'),
  ResubmitProduct: submission('ResubmitProducts', 'RESUBMIT_PRODUCT', 'resubmit_product'),
  ChangeStatus: request({
    ...keyAndType('ChangeStatus', 'CHANGE_STATUS'),
    send: {
      ...postAsMember<{ product_status: 0 | 1; productCode: string }, unknown>(
        '/v2-seller-portal/edit_status',
      ),
      isSuccessWithoutCode,
    },
  }),
  FetchSellerProducts: query({
    ...keyAndType('FetchSellerProducts', 'FETCH_SELLER_PRODUCTS'),
    send: postAsMember<undefined, SellerProduct[]>('/v2-seller-portal/fetch_products'),
  }),
  FetchUploadProduct: query({
    ...keyAndType('FetchUploadProduct', 'FETCH_UPLOAD_PRODUCT'),
    send: postAsMember<undefined, Uploads>('/v2-seller-portal/fetch_uploads'),
  }),
  BuyerProducts: query({
    ...keyAndType('BuyerProducts', 'BUYER_PRODUCTS'),
    send: postAsMember<undefined, ShopProduct[]>('/v2-buyer-portal/fetch_products'),
  }),
});
