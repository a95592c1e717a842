import { joinReducers } from '@/core/store/reducers';
import { codeRequests } from './codes/requests';
import { shopRequests } from './requests';
import { sellerRequests } from './seller/requests';

export const corvaneshop = joinReducers(shopRequests, codeRequests, sellerRequests);
