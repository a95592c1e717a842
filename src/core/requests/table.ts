import type { ApiError } from '@/core/api/http';
import { excludeFromStorage, FORGET_REPLIES } from '@/core/store/persistedFields';
import { createReducer, LOGOUT, type Reducer } from '@/core/store/reducers';

export type RequestState<Data = unknown> = { isLoad: boolean; data: Data; error: ApiError };

/** The store keeps what `send` returns, and callers get what `read` finds in it. */
export type Sender<Body, Reply> = {
  send: (body: Body) => Promise<unknown>;
  read: (data: unknown) => Reply;
  /** Whether the reply has what every success must contain. It then needs no `S` or `code`. */
  requiredInReply?(reply: Reply): unknown;
  isSuccessWithoutCode?(reply: Reply): unknown;
  /** Returns an error if the reply looks like a success, but isn't one. */
  refusal?(reply: Reply): ApiError | undefined;
};

/**
 * `query` reads, `check` must succeed before the member can continue, `request` changes data,
 * `payment` moves money.
 */
export type RequestKind = 'query' | 'check' | 'request' | 'payment';

type RequestOptions<Body, Reply> = {
  /** The slice's field for the request's state. */
  key: string;
  /** The request's part of its action types: "FETCH_FUND" in "home/types/FETCH_FUND_SUCCESS". */
  type: string;
  /** Replaces the slice's name in the action types. */
  typePrefix?: string;
  send: Sender<Body, Reply>;
  /** The end of the start action's type, if it is not "LOADING". */
  startSuffix?: 'INPROGRESS' | 'LOAD';
  /** The stored `data` before the first reply, if that is a list. The default is `{}`. */
  initial?: readonly unknown[];
  resetOn?: string[];
  clearOnStart?: boolean;
  keepOnError?: boolean;
  /** Returns the fields of the success action, if they are not just the whole reply as `data`. */
  successAction?: (data: never, body: NoInfer<Body>) => { data: unknown };
  keepOnLogout?: boolean;
  persist?: boolean;
  /** For replies that are sent back to the server, or in which `null` means more than "absent". */
  keepNulls?: boolean;
  /** The message if the outcome is unknown, for requests that must not be repeated blindly. */
  unknownOutcomeMessage?: string;
  /** With different keys, such as two order numbers, the same request can run twice at once. */
  lockKey?(body: NoInfer<Body>): unknown;
};

type PaymentMessages<Body, Reply> = {
  /**
   * Says which payment it was, to a member who has left the screen. Payments with `usePayment` have
   * a `description` there instead.
   */
  description?(body: NoInfer<Body>): string;
  /** Replaces "It was accepted." if that would mislead a member who has left the screen. */
  successMessage?(reply: NoInfer<Reply>): string | undefined;
};

export type RequestDefinition<Body = unknown, Reply = unknown> = RequestOptions<Body, Reply> &
  PaymentMessages<Body, Reply> & {
    slice: string;
    name: string;
    kind: RequestKind;
  };

export type Arguments<Body> = [Body] extends [undefined] ? [] : [body: Body];

type UnnamedRequest<Body, Reply> = Omit<RequestDefinition<Body, Reply>, 'slice' | 'name'>;

/** With `useRequest`, the caller gets the outcome even if the member has left the screen. */
export const request = <Body, Reply>(
  options: RequestOptions<Body, Reply>,
): UnnamedRequest<Body, Reply> => ({
  ...options,
  kind: 'request',
});

export const unknownPaymentMessage =
  'We did not get a clear response, so this payment may have gone through. Please refresh "Reports" and check it before you pay again.';

/**
 * Until a reply or the timeout, the member can't send the same request again, unless its `lockKey`
 * differs. Then the wallets are refreshed. If the app restarts or the member logs out in the
 * meantime, a message tells them later whether the payment went through, or that this is unknown.
 */
export const payment = <Body, Reply>(
  options: RequestOptions<Body, Reply> & PaymentMessages<Body, Reply>,
): UnnamedRequest<Body, Reply> => ({
  unknownOutcomeMessage: unknownPaymentMessage,
  ...options,
  kind: 'payment',
});

/** `useRequest` ignores the reply if the screen has closed or has sent a newer query. */
export const query = <Body, Reply>(
  options: RequestOptions<Body, Reply>,
): UnnamedRequest<Body, Reply> => ({
  ...options,
  kind: 'query',
});

/**
 * Like `query`, for a check that the member must pass to continue, such as an OTP. Data in the
 * reply doesn't show that it was passed: that takes a status in `S` or `code`, or the sender's own
 * rule.
 */
export const check = <Body, Reply>(
  options: RequestOptions<Body, Reply>,
): UnnamedRequest<Body, Reply> => ({
  ...options,
  kind: 'check',
});

export const actionTypeOf = (
  definition: RequestDefinition<never, unknown>,
  phase: 'start' | 'SUCCESS' | 'FAILED',
): string =>
  `${definition.typePrefix ?? definition.slice}/types/${definition.type}_${phase === 'start' ? (definition.startSuffix ?? 'LOADING') : phase}`;

// biome-ignore lint/suspicious/noExplicitAny: requests differ in what they send and receive
type UnnamedRequests = Record<string, UnnamedRequest<any, any>>;

export function defineRequests<Definitions extends UnnamedRequests>(
  slice: string,
  definitions: Definitions,
) {
  const requests = Object.fromEntries(
    Object.entries(definitions).map(([name, definition]) => [name, { ...definition, slice, name }]),
  ) as { [Name in keyof Definitions]: Definitions[Name] & { slice: string; name: string } };

  const all = Object.values(requests);
  const initial: Fields = {};
  for (const definition of all) {
    initial[definition.key] = { isLoad: false, data: definition.initial ?? {}, error: {} };
    if (!definition.persist) excludeFromStorage(slice, definition.key);
  }

  // Create the handlers when the first action is sent: hundreds of them would slow the app's start.
  let reduce: Reducer<Fields> | undefined;
  const reducer: Reducer<Fields> = (state = initial, action) => {
    if (!action.type.includes('/types/')) return state;
    reduce ??= reducerOf(all, initial);
    return reduce(state, action);
  };
  return { reducer, requests };
}

type Fields = Record<string, RequestState>;

function reducerOf(definitions: RequestDefinition<never, unknown>[], initial: Fields) {
  const handlers: Parameters<typeof createReducer<Fields>>[1] = {};

  for (const definition of definitions) {
    const { key, slice } = definition;
    const initialState: RequestState = { isLoad: false, data: definition.initial ?? {}, error: {} };
    const handle = (type: string, reduce: (state: RequestState, data: unknown) => RequestState) => {
      const earlier = handlers[type];
      handlers[type] = (state, action) => ({
        ...earlier?.(state, action),
        [key]: reduce(state[key], action.data ?? action.error),
      });
    };
    handle(actionTypeOf(definition, 'start'), (state) => ({
      ...(definition.clearOnStart ? initialState : state),
      isLoad: true,
    }));
    handle(actionTypeOf(definition, 'SUCCESS'), (_, data) => ({ isLoad: false, data, error: {} }));
    handle(actionTypeOf(definition, 'FAILED'), (state, error) => ({
      isLoad: false,
      data: definition.keepOnError ? state.data : initialState.data,
      error: error as ApiError,
    }));
    for (const name of definition.resetOn ?? [])
      handle(`${slice}/types/${name}`, () => initialState);
  }

  const kept = definitions.filter(({ keepOnLogout }) => keepOnLogout);
  handlers[FORGET_REPLIES] = () => initial;
  handlers[LOGOUT] = (state) => ({
    ...initial,
    ...Object.fromEntries(kept.map(({ key }) => [key, state[key]])),
  });
  return createReducer(initial, handlers);
}
