import { defineRequests } from '@/core/requests/table';

export const { reducer: domestic } = defineRequests('domestic', {});
