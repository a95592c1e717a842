import { defineRequests } from '@/core/requests/table';

export const { reducer: homeregistration } = defineRequests('homeregistration', {});
