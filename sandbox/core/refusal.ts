/** Thrown to refuse a request. Each service turns it into its own kind of error reply. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly more: {
      data?: unknown;
      /** The HTTP status, if it differs from `code`. */
      status?: number;
      fields?: { param: string; msg: string }[];
    },
  ) {
    super(message);
  }
}

/** Ends the request with an error, and undoes what the request has changed so far. */
export function refuse(message: string, code = 400, more: Refusal['more'] = {}): never {
  throw new Refusal(message, code, more);
}

let undoing: (() => void)[] = [];

/** Registers how to undo a change, in case the request is refused later. */
export const onRollback = (undo: () => void) => void undoing.unshift(undo);

/** Undoes all changes if `work` fails. `work` is synchronous, so no other request comes between. */
export function atomically<T>(work: () => T): T {
  undoing = [];
  try {
    return work();
  } catch (error) {
    for (const undo of undoing) undo();
    throw error;
  }
}
