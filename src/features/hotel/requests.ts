import { defineRequests } from '@/core/requests/table';

export const { reducer: hotel } = defineRequests('hotel', {});
