import { defineRequests } from '@/core/requests/table';

export const { reducer: kyc } = defineRequests('kyc', {});
