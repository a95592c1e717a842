import { sendAndCheck } from './checkReply';
import type { RequestKind, Sender } from './table';

/** For a reply whose next step needs something: without that it is no yes, whatever else it says. */
export function requireInReply<Reply, Body>(
  /** Where its own type does not say what the reply holds, the caller names `Reply`. */
  sender: Sender<Body, Reply> | Sender<Body, unknown>,
  isComplete: (reply: Reply) => unknown,
): Sender<Body, Reply> {
  const given = sender as Sender<Body, Reply>;
  return {
    ...given,
    requiredInReply: (reply) =>
      (!given.requiredInReply || given.requiredInReply(reply)) && isComplete(reply),
  };
}

/** Gives what `read` finds in the reply of a yes; where it finds nothing, the reply was none. */
export const mapReply = <Body, Reply, Found>(
  sender: Sender<Body, Reply>,
  read: (reply: Reply) => Found | false | '' | 0 | undefined,
  kind?: RequestKind,
): Sender<Body, Found> => ({
  send: async (body) => read(await sendAndCheck(sender, body, kind)),
  read: (kept) => kept as Found,
  requiredInReply: Boolean,
});
