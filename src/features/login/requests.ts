import { defineFields, LOGIN_COMPLETE } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';

const first: AppState['login'] = { isLoggedIn: false, session: {} };

export const login = defineFields(first, {
  [LOGIN_COMPLETE]: ({ session }, { data }) => ({
    isLoggedIn: true,
    session: { ...session, ...(data as object) },
  }),
});
