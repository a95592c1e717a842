import type { Kind, Sender } from './table';
import { ask } from './verdict';

/** For a reply whose next step needs something: without that it is no yes, whatever else it says. */
export function holding<Reply, Body>(
  /** Where its own type does not say what the reply holds, the caller names `Reply`. */
  sender: Sender<Body, Reply> | Sender<Body, unknown>,
  holds: (reply: Reply) => unknown,
): Sender<Body, Reply> {
  const given = sender as Sender<Body, Reply>;
  return { ...given, holds: (reply) => (!given.holds || given.holds(reply)) && holds(reply) };
}

/** Gives what `read` finds in the reply of a yes; where it finds nothing, the reply was none. */
export const reading = <Body, Reply, Found>(
  sender: Sender<Body, Reply>,
  read: (reply: Reply) => Found | false | '' | 0 | undefined,
  kind?: Kind,
): Sender<Body, Found> => ({
  send: async (body) => read(await ask(sender, body, kind)),
  read: (kept) => kept as Found,
  holds: Boolean,
});
