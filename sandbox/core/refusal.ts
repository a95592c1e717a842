/** What a service answers when it does not do what was asked; each service has its own form of it. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly more: {
      data?: unknown;
      /** The HTTP status where it is not the code's own. */
      status?: number;
      /** What is wrong with which field. */
      fields?: { param: string; msg: string }[];
    },
  ) {
    super(message);
  }
}

/** Ends the request; what it did before is undone. */
export function refuse(message: string, code = 400, more: Refusal['more'] = {}): never {
  throw new Refusal(message, code, more);
}

let undoing: (() => void)[] = [];

/** How to take back what was just changed, should the request be refused after all. */
export const onRollback = (undo: () => void) => void undoing.unshift(undo);

/** All or nothing. Handlers are synchronous, so no other request ever sees a half. */
export function atomically<T>(work: () => T): T {
  undoing = [];
  try {
    return work();
  } catch (error) {
    for (const undo of undoing) undo();
    throw error;
  }
}
