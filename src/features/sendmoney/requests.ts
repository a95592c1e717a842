import { smsCodes } from '@/components/codes/requests';
import { defineRequests } from '@/core/requests/table';
import { joinReducers } from '@/core/store/reducers';

const { reducer } = defineRequests('sendmoney', {});

export const sendmoney = joinReducers(reducer, smsCodes);
