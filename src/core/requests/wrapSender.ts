import { sendAndCheck, unknownOutcomeError } from './checkReply';
import type { RequestKind, Sender } from './table';

/** Counts a reply as a success only if `isComplete` finds in it what the next step needs. */
export function requireInReply<Reply, Body>(
  /** If the sender's reply type is `unknown`, pass `Reply` as a type argument. */
  sender: Sender<Body, Reply> | Sender<Body, unknown>,
  isComplete: (reply: Reply) => unknown,
): Sender<Body, Reply> {
  const typedSender = sender as Sender<Body, Reply>;
  return {
    ...typedSender,
    requiredInReply: (reply) =>
      (!typedSender.requiredInReply || typedSender.requiredInReply(reply)) && isComplete(reply),
  };
}

/** If `read` finds nothing in the reply, the outcome is unknown. */
export const mapReply = <Body, Reply, Found>(
  sender: Sender<Body, Reply>,
  read: (reply: Reply) => Found | false | '' | 0 | undefined,
  kind?: RequestKind,
): Sender<Body, Found> => ({
  async send(body) {
    const reply = await sendAndCheck(sender, body, kind);
    const found = read(reply);
    if (!found) throw unknownOutcomeError(reply);
    return found;
  },
  read: (data) => data as Found,
  requiredInReply: Boolean,
});
