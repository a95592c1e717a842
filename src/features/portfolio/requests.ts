import { defineRequests } from '@/core/requests/table';

export const { reducer: portfolio } = defineRequests('portfolio', {});
