import { defineRequests } from '@/core/requests/table';

export const { reducer: referral } = defineRequests('referral', {});
