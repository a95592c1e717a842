import { defineRequests } from '@/core/requests/table';

export const { reducer: report } = defineRequests('report', {});
