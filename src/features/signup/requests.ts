import { withoutNulls } from '@/core/api/withoutNulls';
import type { SessionRecord } from '@/core/session';
import { createReducer, joinReducers } from '@/core/store/reducers';
import { activation } from '@/shared/activation/requests';

const first = {
  /** The last account to register or log in, whose address and number must be verified. */
  register: {} as SessionRecord,
};

/** Verifications of one account don't count for the next. */
const unproved = activation(undefined, { type: '' });

const begin = (_: typeof first, { data }: { data?: unknown }) => ({
  ...unproved,
  register: withoutNulls((data as { data: SessionRecord }).data),
});

const account = createReducer(first, {
  'register/types/REGISTER_SUCCESS': begin,
  'login/types/LOGIN_SUCCESS': begin,
  'register/types/RESET_REGISTER': () => first,
});

export const signup = joinReducers(account, activation);
