import { gatewayError } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import type { Sender } from './table';

/** For a JSON call that lets the member through: only `code` 200 is a yes, an empty reply is none. */
export const confirmed = <Body, Reply extends JsonReply>(
  sender: Sender<Body, Reply>,
): Sender<Body, Reply> => ({
  ...sender,
  async send(body) {
    const kept = await sender.send(body);
    const reply = sender.read(kept);
    if (reply.code === 200 || Number(reply.code) >= 400) return kept;
    throw reply.code && reply.message ? { code: reply.code, message: reply.message } : gatewayError;
  },
});
