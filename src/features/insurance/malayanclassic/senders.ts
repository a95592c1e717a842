import { isRecord } from '@/core/api/http';
import { jsonGet, jsonPost } from '@/core/requests/senders';
import { fieldsOf, picking } from '../picking';
import type { Value } from '../requests';
import { isPrice } from '../rules';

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

export const plans = picking(
  jsonGet<undefined, unknown>(`${service}/get_policy_number`),
  (data) => Array.isArray(data) && (data.filter(isRecord) as ClassicPlan[]),
);

export const rates = picking(
  jsonPost<{ policy?: Value }, unknown>(`${service}/get_rates`, { adds: ['regcode', 'session'] }),
  (data) => isPrice(fieldsOf(data).totalCharge as Value) && (data as ClassicRates),
);

export const purchase = picking(
  jsonPost<object, unknown>(`${service}/proceed_transaction`, {
    adds: ['session', 'regcode', 'ip'],
  }),
  (data) => fieldsOf(data) as ClassicProceeded,
);
