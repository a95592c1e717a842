import { type ApiError, isRecord, isRefusalCode, messageIn, serverError } from '@/core/api/http';
import type { RequestKind, Sender } from './table';

const numberNames =
  /^@?(TN|TI|T|track(ing)?_?(no|number)|trackno|ref(erence)?_?(no|number)|transaction_?(no|id))$/i;

/** The number of a receipt, under any of the names that the services have for it. */
export function receiptNumber(reply: unknown): string | undefined {
  if (!isRecord(reply)) return;
  const found = Object.entries(reply).find(([name, value]) => value && numberNames.test(name));
  return found ? String(found[1]) : receiptNumber(reply.data);
}

const isEmpty = (value: unknown): boolean =>
  !value || (typeof value === 'object' && Object.keys(value).length === 0);

const isDone = (code: unknown) => [200, 201].includes(Number(code));

/** Other things are called `code`, too. */
const isStatus = (code: unknown) => Number(code) >= 100 && Number(code) < 600;

/** A list, or anything beside words. */
const isAnswer = (reply: unknown) =>
  Array.isArray(reply) ||
  (isRecord(reply) &&
    Object.entries(reply).some(
      ([name, value]) => value !== undefined && !/^(S|M|code|status|message|error)$/.test(name),
    ));

/**
 * Judges what came under HTTP 200: nothing is a yes, an error is a no, and an `undecided` one says
 * that nobody knows. A yes needs a sign: the `S` or `code` of the services, or what the sender's
 * own rule names.
 */
export function errorIn<Reply>(
  given: Reply,
  {
    requiredInReply,
    isSuccessWithoutCode,
    refusal,
  }: Pick<Sender<never, Reply>, 'requiredInReply' | 'isSuccessWithoutCode' | 'refusal'>,
  kind: RequestKind,
): ApiError | undefined {
  // The rules look for fields, and a bare null has none.
  const reply = given ?? ({} as Reply);
  const fields: Record<string, unknown> = isRecord(reply) ? reply : {};
  const { S, status, error } = fields;
  if (isRefusalCode(fields.code)) return fields;
  const refused = reply && refusal?.(reply);
  if (refused) return refused;
  // Partners write their HTTP status into the body; only their own rule finds the words beside it.
  const code = fields.code ?? (Number(status) >= 400 ? status : undefined);
  if (isRefusalCode(code)) return fields;

  const hasError = !isEmpty(error) || (isStatus(code) && !isDone(code));
  const isSigned = () =>
    Number(S) > 0 ||
    isDone(code) ||
    isSuccessWithoutCode?.(reply) ||
    (kind === 'query' && isAnswer(reply)) ||
    (kind === 'payment' && receiptNumber(reply));
  if (reply && !hasError && (requiredInReply ? requiredInReply(reply) : isSigned())) return;

  const said = messageIn(fields);
  const isNo = hasError && said && kind !== 'payment' && !(Number(code) >= 500);
  if (isNo) return { code: code as number | undefined, message: said };
  return { ...serverError, ...(said && { message: said }), mayHaveActed: said };
}

/** One call of a sender that makes several: gives the reply of a yes, and throws all else. */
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
