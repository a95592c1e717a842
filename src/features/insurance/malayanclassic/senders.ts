import { isRecord } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { isPrice } from '@/core/money';
import { jsonGet, jsonPost } from '@/core/requests/senders';
import { mapReply, requireInReply } from '@/core/requests/wrapSender';
import type { Value } from '../requests';

export type ClassicPlan = {
  id?: Value;
  policynumber?: Value;
  productname?: string;
  description?: string;
};

export type ClassicRates = { amount?: Value | null; charge?: Value | null; totalCharge: Value };

type ClassicProceeded = {
  trackingNo?: Value;
  ECOCGEN4Out?: { ECOCGEN?: { Ecocnumber?: Value } };
};

const service = '/insurance/malayan';

export const plans = mapReply(
  jsonGet<undefined, ClassicPlan[]>(`${service}/get_policy_number`),
  ({ data }) => Array.isArray(data) && data.filter(isRecord),
);

export const rates = mapReply(
  jsonPost<{ policy?: Value }, ClassicRates>(`${service}/get_rates`, {
    adds: ['regcode', 'session'],
  }),
  ({ data }) => isPrice(data?.totalCharge) && data,
);

const bought = ({ data }: JsonReply<ClassicProceeded>) =>
  (data?.trackingNo || data?.ECOCGEN4Out?.ECOCGEN?.Ecocnumber) && data;

export const purchase = mapReply(
  requireInReply(
    jsonPost<object, ClassicProceeded>(`${service}/proceed_transaction`, {
      adds: ['session', 'regcode', 'ip'],
    }),
    bought,
  ),
  bought,
  'payment',
);
