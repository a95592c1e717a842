import { defineRequests } from '@/core/requests/table';

export const { reducer: banktobank } = defineRequests('banktobank', {});
