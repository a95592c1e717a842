import { defineRequests } from '@/core/requests/table';

export const { reducer: international } = defineRequests('international', {});
