import { defineRequests } from '@/core/requests/table';

export const { reducer: sendmoney } = defineRequests('sendmoney', {});
