import { type ApiError, gatewayError, isRecord, serverError } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import type { Sender } from '@/core/requests/table';

export const fieldsOf = (value: unknown) => (isRecord(value) ? value : {});

/** A reply without a code says nothing of what the server did. */
export function refusalOf({ code, message }: JsonReply): ApiError {
  if (!code) return gatewayError;
  return Number(code) === 200 || !message ? { ...serverError, code } : { code, message };
}

/** Gives what `pick` finds in the `data` of a reply with code 200; any other reply has failed. */
export const picking = <Kept, Body>(
  sender: Sender<Body, JsonReply>,
  pick: (data: unknown) => Kept | false,
  problem: (reply: JsonReply) => ApiError = refusalOf,
): Sender<Body, Kept> => ({
  async send(body) {
    const reply = sender.read(await sender.send(body));
    const kept = Number(reply.code) === 200 && pick(reply.data);
    if (!kept) throw problem(reply);
    return kept;
  },
  read: (kept) => kept as Kept,
});
