import { defineRequests } from '@/core/requests/table';

export const { reducer: flights } = defineRequests('flights', {});
