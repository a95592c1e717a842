import { isRecord } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { isPositiveAmount } from '@/core/money';
import { jsonGet, jsonPost } from '@/core/requests/senders';
import { mapReply, requireInReply } from '@/core/requests/wrapSender';
import type { StringOrNumber } from '../requests';

export type ClassicPlan = {
  id?: StringOrNumber;
  policynumber?: StringOrNumber;
  productname?: string;
  description?: string;
};

export type ClassicRates = {
  amount?: StringOrNumber | null;
  charge?: StringOrNumber | null;
  totalCharge: StringOrNumber;
};

type PurchaseReply = {
  trackingNo?: StringOrNumber;
  ECOCGEN4Out?: { ECOCGEN?: { Ecocnumber?: StringOrNumber } };
};

const service = '/insurance/malayan';

export const plans = mapReply(
  jsonGet<undefined, ClassicPlan[]>(`${service}/get_policy_number`),
  ({ data }) => Array.isArray(data) && data.filter(isRecord),
);

export const rates = mapReply(
  jsonPost<{ policy?: StringOrNumber }, ClassicRates>(`${service}/get_rates`, {
    autoFields: ['regcode', 'session'],
  }),
  ({ data }) => isPositiveAmount(data?.totalCharge) && data,
);

const purchasedPolicy = ({ data }: JsonReply<PurchaseReply>) =>
  (data?.trackingNo || data?.ECOCGEN4Out?.ECOCGEN?.Ecocnumber) && data;

export const purchase = mapReply(
  requireInReply(
    jsonPost<object, PurchaseReply>(`${service}/proceed_transaction`, {
      autoFields: ['session', 'regcode', 'ip'],
    }),
    purchasedPolicy,
  ),
  purchasedPolicy,
  'payment',
);
