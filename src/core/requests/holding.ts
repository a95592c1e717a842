import { gatewayError, isRecord } from '@/core/api/http';
import type { Sender } from './table';

/** A reply that is no refusal and still lacks what the next step needs counts as unreadable. */
export const holding = <Reply, Body>(
  /** Where its own type does not say what the reply holds, the caller names `Reply`. */
  sender: Sender<Body, Reply> | Sender<Body, unknown>,
  holds: (reply: Reply) => unknown,
): Sender<Body, Reply> => ({
  read: (kept) => sender.read(kept) as Reply,
  async send(body) {
    const kept = await sender.send(body);
    const reply = sender.read(kept);
    if (isRecord(reply) && (Number(reply.code) >= 400 || holds(reply as Reply))) return kept;
    throw gatewayError;
  },
});
