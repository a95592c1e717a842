import { withoutNulls } from '@/core/api/withoutNulls';
import type { SessionRecord } from '@/core/session';
import { createReducer, joinReducers } from '@/core/store/reducers';
import { activation } from '@/shared/activation/requests';

const initialState = {
  /** The last account to register or log in, to verify its e-mail address and mobile number. */
  register: {} as SessionRecord,
};

/** Verifications of one account don't count for the next, nor for a new e-mail address. */
const unverified = activation(undefined, { type: '' });

const startVerification = (_: typeof initialState, { data }: { data?: unknown }) => ({
  ...unverified,
  register: withoutNulls((data as { data: SessionRecord }).data),
});

const account = createReducer(initialState, {
  'register/types/REGISTER_SUCCESS': startVerification,
  'login/types/LOGIN_SUCCESS': startVerification,
  'accountsetting/types/VERIFY_CHANGE_EMAIL_SUCCESS': () => unverified,
  'register/types/RESET_REGISTER': () => initialState,
});

export const signup = joinReducers(account, activation);
