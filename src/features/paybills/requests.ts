import { defineRequests } from '@/core/requests/table';

export const { reducer: bills } = defineRequests('bills', {});
