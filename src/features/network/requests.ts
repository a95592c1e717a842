import { defineRequests } from '@/core/requests/table';

export const { reducer: network } = defineRequests('network', {});
