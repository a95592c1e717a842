import { type Action, createReducer } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';

type Recent = { recentSend: { receiverRegcode: string }[]; recentgcash: { first_field: string }[] };

const maxAccounts = 10;

function putFirst<Field extends string>(
  list: Record<Field, string>[],
  field: Field,
  { data }: Action,
) {
  const account = (data as Record<Field, string>)[field];
  const others = list.filter((each) => each[field] !== account);
  return [{ [field]: account } as Record<Field, string>, ...others].slice(0, maxAccounts);
}

export const recentAccounts = createReducer<Recent>(
  { recentSend: [], recentgcash: [] },
  {
    'sendmoney/types/SEND_MONEY_SUCCESS': ({ recentSend }, action) => ({
      recentSend: putFirst(recentSend, 'receiverRegcode', action),
    }),
    'sendmoney/types/SEND_GCASH_SUCCESS': ({ recentgcash }, action) => ({
      recentgcash: putFirst(recentgcash, 'first_field', action),
    }),
  },
);

const selectRecent = (state: AppState) => state.sendmoney as unknown as Recent;

export const selectRecentMembers = (state: AppState) => selectRecent(state).recentSend;
export const selectRecentGCash = (state: AppState) => selectRecent(state).recentgcash;
