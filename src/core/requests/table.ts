import type { ApiError } from '@/core/api/http';
import { excludeFromStorage, FORGET_REPLIES } from '@/core/store/persistedFields';
import { createReducer, LOGOUT, type Reducer } from '@/core/store/reducers';

/** What a slice keeps for each request. */
export type RequestState<Data = unknown> = { isLoad: boolean; data: Data; error: ApiError };

/** Sends a body and gives what the slice keeps; `read` finds in it what the caller wants. */
export type Sender<Body, Reply> = {
  send: (body: Body) => Promise<unknown>;
  read: (kept: unknown) => Reply;
  /** What every yes holds, with or without `S` or `code`. */
  requiredInReply?(reply: Reply): unknown;
  /** What is a yes where `S` and `code` are missing. */
  isSuccessWithoutCode?(reply: Reply): unknown;
  /** The partner's own no, where it comes as a success. */
  refusal?(reply: Reply): ApiError | undefined;
};

/** What hangs on an answer: nothing, a member's way on, something that is stored, or money. */
export type RequestKind = 'query' | 'check' | 'request' | 'payment';

type RequestOptions<Body, Reply> = {
  /** The field of the slice that keeps the request's state. */
  key: string;
  /** The beginning of its action types. */
  type: string;
  /** Stands before it in place of the slice's name. */
  area?: string;
  send: Sender<Body, Reply>;
  /** The ending of the action that starts it, where it is not "LOADING". */
  startSuffix?: 'INPROGRESS' | 'LOAD';
  /** The state before the first reply, for lists. */
  initial?: readonly unknown[];
  /** Names of the actions that bring the first state back. */
  resetOn?: string[];
  /** Starting anew forgets the last reply. */
  clearOnStart?: boolean;
  /** A failure leaves the last reply in place. */
  keepOnError?: boolean;
  /** What the success action carries, where that is more than the reply as its `data`. */
  successAction?: (kept: never, body: NoInfer<Body>) => { data: unknown };
  /** The record survives a logout. */
  keepOnLogout?: boolean;
  /** Reply and error go into the saved copy: for the few that a screen shows after a restart. */
  persist?: boolean;
  /** `null` fields stay in the reply: it goes back to the server, or `null` says more than "absent". */
  keepsNulls?: boolean;
  /** It must not be repeated blindly: what the member reads when nobody knows whether it was done. */
  unknownOutcomeMessage?: string;
  /** For what may run beside another of its row: tells them apart. */
  lockKey?(body: NoInfer<Body>): unknown;
};

type PaymentMessages<Reply> = {
  /** Where "It was accepted." would mislead a member who has left: what they read in its place. */
  successMessage?(reply: NoInfer<Reply>): string | undefined;
};

export type RequestDefinition<Body = unknown, Reply = unknown> = RequestOptions<Body, Reply> &
  PaymentMessages<Reply> & {
    slice: string;
    name: string;
    kind: RequestKind;
  };

/** A request without a body is called without one. */
export type Arguments<Body> = [Body] extends [undefined] ? [] : [body: Body];

type UnnamedRequest<Body, Reply> = Omit<RequestDefinition<Body, Reply>, 'slice' | 'name'>;

/** Changes something on the server: its outcome is told whatever screen is open by then. */
export const request = <Body, Reply>(
  row: RequestOptions<Body, Reply>,
): UnnamedRequest<Body, Reply> => ({
  ...row,
  kind: 'request',
});

export const unknownPaymentMessage =
  'No answer came, so this payment may have gone through. Before you pay again, open "Reports" and pull the list down to look for it.';

/**
 * Moves money. Whoever sends it: its member cannot send a second one before the outcome of the first
 * is known, hears how it ended even after a restart or a logout, and sees the wallets read anew.
 */
export const payment = <Body, Reply>(
  row: RequestOptions<Body, Reply> & PaymentMessages<Reply>,
): UnnamedRequest<Body, Reply> => ({
  unknownOutcomeMessage: unknownPaymentMessage,
  ...row,
  kind: 'payment',
});

/** Only reads: a screen's later call makes the answer worthless to it, and so does leaving it. */
export const query = <Body, Reply>(
  row: RequestOptions<Body, Reply>,
): UnnamedRequest<Body, Reply> => ({
  ...row,
  kind: 'query',
});

/** The same for a question whose yes lets the member on, as of a code or a name: it needs a sign of it. */
export const check = <Body, Reply>(
  row: RequestOptions<Body, Reply>,
): UnnamedRequest<Body, Reply> => ({
  ...row,
  kind: 'check',
});

export const actionTypeOf = (
  definition: RequestDefinition<never, unknown>,
  moment: 'start' | 'SUCCESS' | 'FAILED',
): string =>
  `${definition.area ?? definition.slice}/types/${definition.type}_${moment === 'start' ? (definition.startSuffix ?? 'LOADING') : moment}`;

// biome-ignore lint/suspicious/noExplicitAny: rows differ in what they send and receive
type Drafts = Record<string, UnnamedRequest<any, any>>;

/** A feature's requests as a table: from it come its slice, the action types and the calls. */
export function defineRequests<Rows extends Drafts>(slice: string, rows: Rows) {
  const requests = Object.fromEntries(
    Object.entries(rows).map(([name, row]) => [name, { ...row, slice, name }]),
  ) as { [Name in keyof Rows]: Rows[Name] & { slice: string; name: string } };

  const all = Object.values(requests);
  const initial: Fields = {};
  for (const row of all) {
    initial[row.key] = { isLoad: false, data: row.initial ?? {}, error: {} };
    if (!row.persist) excludeFromStorage(slice, row.key);
  }

  // Some hundred rows would slow the start, which sends no action: their handlers wait for the first.
  let reduce: Reducer<Fields> | undefined;
  const reducer: Reducer<Fields> = (state = initial, action) => {
    if (!action.type.includes('/types/')) return state;
    reduce ??= reducerOf(all, initial);
    return reduce(state, action);
  };
  return { reducer, requests };
}

type Fields = Record<string, RequestState>;

function reducerOf(rows: RequestDefinition<never, unknown>[], initial: Fields) {
  const on: Parameters<typeof createReducer<Fields>>[1] = {};

  for (const definition of rows) {
    const { key, slice } = definition;
    const first: RequestState = { isLoad: false, data: definition.initial ?? {}, error: {} };
    const change = (type: string, next: (state: RequestState, data: unknown) => RequestState) => {
      const before = on[type];
      on[type] = (state, action) => ({
        ...before?.(state, action),
        [key]: next(state[key], action.data ?? action.error),
      });
    };
    change(actionTypeOf(definition, 'start'), (state) => ({
      ...(definition.clearOnStart ? first : state),
      isLoad: true,
    }));
    change(actionTypeOf(definition, 'SUCCESS'), (_, data) => ({ isLoad: false, data, error: {} }));
    change(actionTypeOf(definition, 'FAILED'), (state, error) => ({
      isLoad: false,
      data: definition.keepOnError ? state.data : first.data,
      error: error as ApiError,
    }));
    for (const name of definition.resetOn ?? []) change(`${slice}/types/${name}`, () => first);
  }

  const kept = rows.filter(({ keepOnLogout }) => keepOnLogout);
  on[FORGET_REPLIES] = () => initial;
  on[LOGOUT] = (state) => ({
    ...initial,
    ...Object.fromEntries(kept.map(({ key }) => [key, state[key]])),
  });
  return createReducer(initial, on);
}
