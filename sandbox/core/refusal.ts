/** Thrown to refuse a request. Each API has its own `errorReply` for it. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly details: {
      data?: unknown;
      /** The HTTP status. Without it, some services send `code`, the others always 200. */
      status?: number;
      fields?: { param: string; msg: string }[];
    },
  ) {
    super(message);
  }
}

/** Ends the request with an error, and undoes the changes that `onRollback` was told about. */
export function refuse(message: string, code = 400, details: Refusal['details'] = {}): never {
  throw new Refusal(message, code, details);
}

let undoSteps: (() => void)[] = [];

/** Registers how to undo a change, in case the request is refused later. */
export const onRollback = (undo: () => void) => void undoSteps.unshift(undo);

/** `work` must be synchronous, so that no other request comes between. */
export function atomically<T>(work: () => T): T {
  undoSteps = [];
  try {
    return work();
  } catch (error) {
    for (const undo of undoSteps) undo();
    throw error;
  }
}
