import type { JsonReply } from '@/core/api/jsonApi';
import { isPositiveAmount } from '@/core/money';
import { type AutoField, jsonPost, upload } from '@/core/requests/senders';
import { requireInReply } from '@/core/requests/wrapSender';
import type { StringOrNumber } from '../requests';

export type Premium = { totalamount: StringOrNumber } & Partial<
  Record<'id' | 'basic' | 'doc_stamps' | 'lto' | 'tax' | 'vat', StringOrNumber>
>;

const post = <Body extends object | undefined, Data>(name: string, autoFields?: AutoField[]) =>
  jsonPost<Body, Data>(`/insurance/ctpl/${name}`, { autoFields });

export const vehicleTypes = requireInReply(
  post<undefined, { vehicle_type: StringOrNumber; descriptions: string }[]>('fetch_vehicle_type'),
  ({ data }) => Array.isArray(data),
);

export const brands = post<undefined, { brand: string; model: string }[]>(
  'fetch_vehicle_brand_model',
);

type Cover = { vehicle_type: StringOrNumber; coverage: number };

export const premium = requireInReply<JsonReply & { data: Premium }, Cover>(
  post('fetch_total_premium'),
  ({ data }) => data?.id !== undefined && isPositiveAmount(data.totalamount),
);

export const picture = upload('/src/upload/ctpl', {
  name: 'DepositSlip.png',
  requiredInReply: ['filename'],
});

export const purchase = post<
  Record<string, StringOrNumber | undefined>,
  { '@trackno'?: StringOrNumber }
>('proceed_transaction', ['regcode', 'skt', 'ip']);
