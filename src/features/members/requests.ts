import { jsonPost } from '@/core/requests/senders';
import { defineRequests, request } from '@/core/requests/table';

export const { reducer: members, requests } = defineRequests('members', {
  RegcodeValidation: request({
    key: 'RegcodeValidation',
    type: 'REGCODE_VALIDATION',
    typePrefix: 'network',
    startSuffix: 'INPROGRESS',
    initial: [],
    clearOnStart: true,
    send: jsonPost<{ regcode: string }, unknown>('/user/check_regcode', {
      autoFields: ['dev_id', 'session'],
      // The server wants the other member's code in the headers.
      credentials: ({ regcode }, { session }) => ({ session, regcode }),
    }),
  }),
});
