import { type ApiError, gatewayError, isRecord } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { jsonGet, jsonPost } from '@/core/requests/senders';
import { fieldsOf, picking, refusalOf } from '../picking';
import type { Value } from '../requests';

/** An option for one period of cover. */
export type PolicyRow = {
  option?: { coverages?: { id: Value; coverage_name: string; amount?: Value }[] };
} & Partial<
  Record<'id' | 'duration' | 'policynumber' | 'policy_number' | 'premium' | 'srp', Value>
>;

export type SelectedPolicy = Pick<PolicyRow, 'policynumber' | 'premium' | 'srp'> & {
  policyRowId?: Value;
  duration: number;
  option_number: string;
};

/** The service has several names for each amount. */
export type Rates = Record<string, unknown>;

export type Proceeded = Partial<
  Record<'trackingNo' | 'ecoc_number' | 'client_reference_code' | 'TN' | 'transaction_id', Value>
>;

export const MALAYAN_V2_PROCEED_GENERIC_ERR = 'There was an issue proceeding with the transaction.';

const wordsIn = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

export function isMalayanV2ProceedSuccessData(data: unknown): boolean {
  const { status, return_code, trackingNo, ecoc_number, client_reference_code } = fieldsOf(data);
  const isTaken = String(status).toUpperCase() === 'SUCCESS' || Number(return_code) === 1;
  return isTaken && [trackingNo, ecoc_number, client_reference_code].some(wordsIn);
}

const invalid = (what: string) => (reply: JsonReply) =>
  Number(reply.code) >= 400 && reply.message
    ? refusalOf(reply)
    : { message: `Invalid ${what} response`, result: reply };

export function proceedFailure(reply: JsonReply): ApiError {
  const said = [fieldsOf(reply.data).message, reply.message].map(wordsIn);
  // A bare "Success" is the service's habit, and explains nothing.
  const message = said.find((words) => words && !/^success\W*$/i.test(words));
  if (!reply.code && !message) return gatewayError;
  return { code: reply.code, message: message ?? MALAYAN_V2_PROCEED_GENERIC_ERR };
}

const service = '/insurance/malayan/v2';

export const optionsCount = picking(
  jsonGet<undefined, unknown>(`${service}/get_options_count`),
  (data) => {
    const count = Number(fieldsOf(Array.isArray(data) ? data[0] : data).count);
    return Number.isFinite(count) && count >= 1 && { count };
  },
  invalid('options count'),
);

export const policies = picking(
  jsonGet<{ option_number: string }, unknown>(
    ({ option_number }) =>
      `${service}/get_policies?option_number=${encodeURIComponent(option_number)}`,
  ),
  (data) => Array.isArray(data) && { policies: data.filter(isRecord) as PolicyRow[] },
  invalid('get_policies'),
);

const askRates = picking(
  jsonPost<{ policy: string }, unknown>(`${service}/get_rates`, { adds: ['regcode'] }),
  (data) => isRecord(data) && (data as Rates),
  invalid('get_rates'),
);

export const rates: typeof askRates = {
  ...askRates,
  send: (body) =>
    askRates.send(body).catch((error: ApiError) => {
      throw wordsIn(error.message) ? error : { ...error, message: 'Unable to load payment rates.' };
    }),
};

export const purchase = picking(
  jsonPost<object, unknown>(`${service}/proceed_transaction`, { adds: ['regcode', 'ip'] }),
  (data) => isMalayanV2ProceedSuccessData(data) && (data as Proceeded),
  proceedFailure,
);
