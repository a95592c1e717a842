import { transactionCodes } from '@/components/codes/requests';
import { billersReducer } from '@/core/billers';
import { defineRequests } from '@/core/requests/table';
import { joinReducers } from '@/core/store/reducers';

const { reducer } = defineRequests('bills', {});

export const bills = joinReducers(reducer, billersReducer, transactionCodes);
