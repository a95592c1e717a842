import { type ApiError, isRecord, messageIn } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { jsonGet, jsonPost } from '@/core/requests/senders';
import type { Sender } from '@/core/requests/table';
import { mapReply } from '@/core/requests/wrapSender';
import { joinWords } from '@/core/text';
import type { StringOrNumber } from '../requests';

/** A policy: one of the insurer's options, with one period of cover. */
export type PolicyRow = {
  option?: { coverages?: { id: StringOrNumber; coverage_name: string; amount?: StringOrNumber }[] };
} & Partial<
  Record<'id' | 'duration' | 'policynumber' | 'policy_number' | 'premium' | 'srp', StringOrNumber>
>;

export type SelectedPolicy = Pick<PolicyRow, 'policynumber' | 'premium' | 'srp'> & {
  policyRowId?: StringOrNumber;
  duration: number;
  option_number: string;
};

/** The amounts of a purchase. The server may send each of them under one of several names. */
export type Rates = Record<string, unknown>;

export type PurchaseReply = Partial<
  Record<
    'trackingNo' | 'ecoc_number' | 'client_reference_code' | 'TN' | 'transaction_id',
    StringOrNumber
  >
>;

export const MALAYAN_V2_PROCEED_GENERIC_ERR = 'There was an issue proceeding with the transaction.';

const fieldsOf = (value: unknown) => (isRecord(value) ? value : {});

const isAccepted = ({ status, return_code }: Record<string, unknown>) =>
  String(status).toUpperCase() === 'SUCCESS' || Number(return_code) === 1;

const hasReference = ({ trackingNo, ecoc_number, client_reference_code }: PurchaseReply) =>
  joinWords(trackingNo, ecoc_number, client_reference_code).trim() !== '';

/**
 * The reply must report a success and contain a reference. With only one of them, the outcome is
 * unknown.
 */
export function boughtPolicy({ data }: JsonReply) {
  const found = fieldsOf(data);
  return isAccepted(found) && hasReference(found) && (found as PurchaseReply);
}

/** A refusal by the insurer arrives with the code 200. Its reason is in `data` or in `message`. */
export function purchaseRefusal({ code, message, data }: JsonReply): ApiError | undefined {
  const reason = messageIn(data) || messageIn({ message });
  if (Number(code) !== 200 || !isRecord(data) || isAccepted(data) || hasReference(data)) return;
  // With "PENDING" or "PROCESSING", the outcome is unknown.
  const isPending = /pending|process/i.test(String(data.status));
  return reason && !isPending ? { code, message: reason } : undefined;
}

/** Makes a request return only what `pick` finds in `data`, and fail if that is nothing. */
const pickFromReply = <Body, Found>(
  sender: Sender<Body, JsonReply>,
  what: string,
  pick: (data: unknown) => Found | false,
) =>
  mapReply(
    {
      ...sender,
      refusal: ({ data }) => (pick(data) ? undefined : { message: `Invalid ${what} response` }),
    },
    ({ data }) => pick(data),
  );

const service = '/insurance/malayan/v2';

export const optionsCount = pickFromReply(
  jsonGet<undefined, unknown>(`${service}/get_options_count`),
  'options count',
  (data) => {
    const count = Number(fieldsOf(Array.isArray(data) ? data[0] : data).count);
    return Number.isFinite(count) && count >= 1 && { count };
  },
);

export const policies = pickFromReply(
  jsonGet<{ option_number: string }, unknown>(
    ({ option_number }) =>
      `${service}/get_policies?option_number=${encodeURIComponent(option_number)}`,
  ),
  'get_policies',
  (data) => Array.isArray(data) && { policies: data.filter(isRecord) as PolicyRow[] },
);

const getRates = pickFromReply(
  jsonPost<{ policy: string }, unknown>(`${service}/get_rates`, { autoFields: ['regcode'] }),
  'get_rates',
  (data) => isRecord(data) && (data as Rates),
);

export const rates: typeof getRates = {
  ...getRates,
  send: (body) =>
    getRates.send(body).catch((error: ApiError) => {
      throw messageIn(error) ? error : { ...error, message: 'Unable to load payment rates.' };
    }),
};

const proceed = jsonPost<object, unknown>(`${service}/proceed_transaction`, {
  autoFields: ['regcode', 'ip'],
});

export const purchase = mapReply(
  {
    ...proceed,
    // Prefer the message in `data`, which is the insurer's own.
    read(stored) {
      const reply = fieldsOf(stored) as JsonReply;
      return { ...reply, message: messageIn(reply.data) || reply.message };
    },
    refusal: purchaseRefusal,
  },
  boughtPolicy,
  'payment',
);
