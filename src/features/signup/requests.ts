import { activation } from '@/components/activation/requests';
import { defineFields, joinReducers } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';

type Reply = { data: AppState['register']['register'] };

const first: AppState['register'] = { register: {} };

const account = (_: typeof first, { data }: { data?: unknown }) => ({
  register: (data as Reply).data,
});

/** The account that was registered or logged in last: whose address and number are to be proved. */
const record = defineFields(first, {
  'register/types/REGISTER_SUCCESS': account,
  'login/types/LOGIN_SUCCESS': account,
  'register/types/RESET_REGISTER': () => first,
});

export const register = joinReducers(record, activation);
