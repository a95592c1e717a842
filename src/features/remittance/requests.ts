import { defineRequests } from '@/core/requests/table';

export const { reducer: remittance } = defineRequests('remittance', {});
