import { defineRequests } from '@/core/requests/table';

export const { reducer: loading } = defineRequests('loading', {});
