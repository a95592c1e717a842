import { defineRequests } from '@/core/requests/table';

export const { reducer: hotelsv2 } = defineRequests('hotelsv2', {});
