import { transactionCodes } from '@/components/codes/requests';
import { defineRequests } from '@/core/requests/table';
import { joinReducers } from '@/core/store/reducers';

const { reducer } = defineRequests('bills', {});

export const bills = joinReducers(reducer, transactionCodes);
