import { type ApiError, isRecord, isRefusalCode, messageIn, serverError } from '@/core/api/http';
import type { RequestKind, Sender } from './table';

const receiptNumberFields =
  /^@?(TN|TI|T|track(ing)?_?(no|number)|trackno|ref(erence)?_?(no|number)|transaction_?(no|id))$/i;

/** The receipt number, which each service names differently. */
export function receiptNumber(reply: unknown): string | undefined {
  if (!isRecord(reply)) return;
  const found = Object.entries(reply).find(
    ([name, value]) => value && receiptNumberFields.test(name),
  );
  return found ? String(found[1]) : receiptNumber(reply.data);
}

export const isEmpty = (value: unknown): boolean =>
  !value || (typeof value === 'object' && Object.keys(value).length === 0);

const isSuccessCode = (code: unknown) => [200, 201].includes(Number(code));

/** Only a `code` from 100 to 599 is a status: services also use the name for other things. */
const isStatus = (code: unknown) => Number(code) >= 100 && Number(code) < 600;

/** Whether a reply is a list, or has fields besides its status and message. */
const hasData = (reply: unknown) =>
  Array.isArray(reply) ||
  (isRecord(reply) &&
    Object.entries(reply).some(
      ([name, value]) => value !== undefined && !/^(S|M|code|status|message|error)$/.test(name),
    ));

const reportsFailure = ({ S, status }: Record<string, unknown>) =>
  /^(fail|error)/i.test(String(status)) || Number(S) < 0;

export function unknownOutcomeError(reply: unknown): ApiError {
  const message = messageIn(reply);
  // A message such as "Rates successfully fetched." doesn't explain an error.
  const explainsError = message && !/\bsuccess/i.test(message);
  return { ...serverError, ...(explainsError && { message }), mayHaveActed: message };
}

/**
 * Returns an error unless a reply with HTTP status 200 is a success, as shown by `S`, by `code`, by
 * the sender's own rule, by a query's data or by a payment's receipt number. An error with
 * `mayHaveActed` means that the outcome is unknown.
 */
export function errorIn<Reply>(
  replyOrNull: Reply,
  {
    requiredInReply,
    isSuccessWithoutCode,
    refusal,
  }: Pick<Sender<never, Reply>, 'requiredInReply' | 'isSuccessWithoutCode' | 'refusal'>,
  kind: RequestKind,
): ApiError | undefined {
  // Replace `null` with an empty record, because the sender's functions read its fields.
  const reply = replyOrNull ?? ({} as Reply);
  const fields: Record<string, unknown> = isRecord(reply) ? reply : {};
  const { S, status, success, error } = fields;
  if (isRefusalCode(fields.code)) return fields;
  const refusalError = reply && refusal?.(reply);
  if (refusalError) return refusalError;
  // Some partners send an HTTP status in the field `status`. Check it after `refusal`, which may
  // find a better message.
  const code = fields.code ?? (Number(status) >= 400 ? status : undefined);
  if (isRefusalCode(code)) return fields;

  // A status such as 202 or 503 doesn't show whether the server has acted.
  const hasUnknownOutcome = isStatus(code) && !isSuccessCode(code);
  const isFailure = reportsFailure(fields);
  const isPayment = kind === 'payment';
  const hasError =
    !isEmpty(error) ||
    status === false ||
    success === false ||
    hasUnknownOutcome ||
    // A declined payment may have code 200 and a receipt number, too.
    (isPayment && isFailure);
  const hasNoCode = S == null && code === undefined;
  const hasFailedData = isPayment && isRecord(fields.data) && reportsFailure(fields.data);
  const isSuccess = () =>
    !hasFailedData &&
    (Number(S) > 0 ||
      isSuccessCode(code) ||
      (hasNoCode && !isFailure && isSuccessWithoutCode?.(reply)) ||
      (kind === 'query' && hasData(reply)) ||
      (isPayment && receiptNumber(reply)));
  if (reply && !hasError && (requiredInReply ? requiredInReply(reply) : isSuccess())) return;

  const message = messageIn(fields);
  const isRefusal = hasError && !hasUnknownOutcome && message && kind !== 'payment';
  return isRefusal ? { code: code as number | undefined, message } : unknownOutcomeError(fields);
}

/** For senders that call another sender: throws unless its reply is a success. */
export async function sendAndCheck<Body, Reply>(
  sender: Sender<Body, Reply>,
  body: Body,
  kind: RequestKind = 'query',
): Promise<Reply> {
  const reply = sender.read(await sender.send(body));
  const failure = errorIn(reply, sender, kind);
  if (failure) throw failure;
  return reply;
}
