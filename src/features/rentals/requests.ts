import { defineRequests } from '@/core/requests/table';

export const { reducer: airbnb } = defineRequests('airbnb', {});
