import type { AppState } from './store/store';

/** The account's wallets in the server's fixed order: the peso wallet first, then the load wallet. */
export const selectWallets = (state: AppState) => state.home.fund.data;
