import { defineRequests } from '@/core/requests/table';

export const { reducer: register } = defineRequests('register', {});
