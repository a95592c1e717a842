import { defineRequests } from '@/core/requests/table';

export const { reducer: riderservices } = defineRequests('riderservices', {});
