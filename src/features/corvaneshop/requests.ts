import { defineRequests } from '@/core/requests/table';

export const { reducer: corvaneshop } = defineRequests('corvaneshop', {});
