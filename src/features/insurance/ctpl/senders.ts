import type { JsonReply } from '@/core/api/jsonApi';
import { isPrice } from '@/core/money';
import { jsonPost, type KnownField, upload } from '@/core/requests/senders';
import { requireInReply } from '@/core/requests/wrapSender';
import type { Value } from '../requests';

export type Premium = { totalamount: Value } & Partial<
  Record<'id' | 'basic' | 'doc_stamps' | 'lto' | 'tax' | 'vat', Value>
>;

const post = <Body extends object | undefined, Data>(name: string, adds?: KnownField[]) =>
  jsonPost<Body, Data>(`/insurance/ctpl/${name}`, { adds });

export const vehicleTypes = requireInReply(
  post<undefined, { vehicle_type: Value; descriptions: string }[]>('fetch_vehicle_type'),
  ({ data }) => Array.isArray(data),
);

export const brands = post<undefined, { brand: string; model: string }[]>(
  'fetch_vehicle_brand_model',
);

type Cover = { vehicle_type: Value; coverage: number };

export const premium = requireInReply<JsonReply & { data: Premium }, Cover>(
  post('fetch_total_premium'),
  ({ data }) => data?.id !== undefined && isPrice(data.totalamount),
);

export const picture = upload('/src/upload/ctpl', {
  name: 'DepositSlip.png',
  requiredInReply: ['filename'],
});

export const purchase = post<Record<string, Value | undefined>, { '@trackno'?: Value }>(
  'proceed_transaction',
  ['regcode', 'skt', 'ip'],
);
