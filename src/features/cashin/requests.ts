import { defineRequests } from '@/core/requests/table';

export const { reducer: cashin } = defineRequests('cashin', {});
