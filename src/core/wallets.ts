import { isRecord, serverError } from './api/http';
import { recordsIn } from './api/recordsIn';
import { withoutNulls } from './api/withoutNulls';
import { jsonGet } from './requests/senders';
import { defineRequests, query } from './requests/table';
import type { AppState, WalletEntry } from './store/store';

type AccountDetails = { wallets?: WalletEntry[] };

/** The wallet balances, refreshed after every payment. */
export const {
  reducer: walletsReducer,
  requests: { accountDetails },
} = defineRequests('home', {
  accountDetails: query({
    key: 'fund',
    type: 'FETCH_FUND',
    initial: [],
    keepOnError: true,
    persist: true,
    // The account's record also updates the session, which needs its `null` fields: some requests
    // send them back.
    keepNulls: true,
    successAction: (details: AccountDetails) => ({
      ...details,
      data: withoutNulls(recordsIn(details.wallets)),
    }),
    send: {
      ...jsonGet<undefined, AccountDetails>('/user/details'),
      // If the server sends anything but the account's record, keep the last balances.
      refusal: (reply) => (isRecord(reply) ? undefined : serverError),
    },
  }),
});

/** The peso wallet comes first, then the load wallet, then those in other currencies. */
export const selectWallets = (state: AppState) => state.home.fund.data;

export const selectLoadBalance = (state: AppState) => selectWallets(state)[1]?.balance ?? 0;

export const selectFundBalance = (state: AppState, currency: string) =>
  selectWallets(state).find(({ name }) => name === currency)?.balance ?? 0;
