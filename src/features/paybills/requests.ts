import { transactionCodes } from '@/components/codes/requests';
import { defineRequests } from '@/core/requests/table';
import { joinReducers } from '@/core/store/reducers';
import { billersReducer } from '@/shared/billers/billers';

const { reducer } = defineRequests('bills', {});

export const bills = joinReducers(reducer, billersReducer, transactionCodes);
