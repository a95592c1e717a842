/*
 * Registers 'hotels' with an empty request table and exports its reducer.
 */
import { defineRequests } from '@/core/requests/table';

export const { reducer: hotels } = defineRequests('hotels', {});
