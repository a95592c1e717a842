import { combineReducers, legacy_createStore, type Store } from 'redux';
import type { RequestState } from '@/core/requests/table';
import type { SessionRecord } from '@/core/session';
import { resetSessionExpiredAlertGate } from '@/core/sessionExpiredAlert';
import { deletePictures } from '@/platform/deletePictures';
import { persistedFields } from './persistedFields';
import { type Action, LOGIN_COMPLETE, LOGOUT, type Reducer } from './reducers';
import { STORAGE_LOAD, type StateStorage } from './saving';

type Slice = Record<string, unknown>;

/** Only the fields that `src/core` and `src/shared/activation` read are typed. */
export type AppState = {
  login: { isLoggedIn: boolean; session: SessionRecord };
  register: { register: SessionRecord };
  home: { fund: RequestState<WalletEntry[]> };
} & Record<string, Slice>;

export type WalletEntry = { name: string; balance: number | string };

let store: Store<AppState, Action>;
let sessions = 0;

export const getState = () => store.getState();
export const dispatch = (action: Action) => store.dispatch(action);
export const subscribe = (listener: () => void) => store.subscribe(listener);

/** Changes with each logout, so that a late reply to the previous member can be ignored. */
export const sessionNumber = () => sessions;

// biome-ignore lint/suspicious/noExplicitAny: each slice has fields of its own
export function createAppStore(slices: Record<string, Reducer<any>>, storage: StateStorage) {
  const rootReducer = combineReducers(slices) as unknown as Reducer<AppState>;
  store = legacy_createStore((state: AppState | undefined, action: Action) => {
    if (action.type === LOGOUT) {
      sessions += 1;
      deletePictures();
    }
    if (action.type === LOGOUT || action.type === LOGIN_COMPLETE) resetSessionExpiredAlertGate();
    return state && action.type === STORAGE_LOAD
      ? merge(state, action.data as Partial<AppState>)
      : rootReducer(state, action);
  });
  store.subscribe(() => storage.save(store.getState()));
  return store;
}

function merge(state: AppState, saved: Partial<AppState>): AppState {
  const slices = Object.entries(state).map(([name, slice]) => [
    name,
    { ...slice, ...persistedFields(name, saved[name]) },
  ]);
  return Object.fromEntries(slices);
}
