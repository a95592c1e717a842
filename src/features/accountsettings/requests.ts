import { defineRequests } from '@/core/requests/table';

export const { reducer: accountsetting } = defineRequests('accountsetting', {});
