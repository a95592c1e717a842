import { defineRequests } from '@/core/requests/table';

export const { reducer: members } = defineRequests('members', {});
