import { defineRequests } from '@/core/requests/table';

export const { reducer: insurance } = defineRequests('insurance', {});
