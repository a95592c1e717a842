export type Action = { type: string; data?: unknown; error?: unknown };

type Fields = Record<string, unknown>;

export type Reducer<State extends object = Fields> = (
  state: State | undefined,
  action: Action,
) => State;

type Handler<State> = (state: State, action: Action) => Partial<State>;

export const LOGOUT = 'logout/types/LOGOUT';
export const LOGIN_COMPLETE = 'login/types/LOGIN_COMPLETE';

/** A logout resets all fields, unless `on` has its own entry for it. */
export function createReducer<State extends object>(
  initial: State,
  on: Record<string, Handler<State>>,
): Reducer<State> {
  const handlers: Record<string, Handler<State>> = { [LOGOUT]: () => initial, ...on };
  return (state = initial, action) => {
    const handler = handlers[action.type];
    return handler ? { ...state, ...handler(state, action) } : state;
  };
}

/** Joins several reducers into one slice, in which each changes only its own fields. */
// biome-ignore lint/suspicious/noExplicitAny: each part sees the whole slice as its own fields
export function joinReducers(...parts: Reducer<any>[]): Reducer {
  const initial = Object.assign({}, ...parts.map((part) => part(undefined, { type: '' })));
  return (state = initial, action) => parts.reduce((joined, part) => part(joined, action), state);
}
