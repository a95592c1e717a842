import { mobileAction } from '@/core/requests/senders';
import { defineRequests, query, type RequestState } from '@/core/requests/table';
import { type Action, createReducer, joinReducers } from '@/core/store/reducers';
import type { AppState, WalletEntry } from '@/core/store/store';
import { walletsReducer } from '@/core/wallets';

/** `ATC` is the account type, `DR` the rank, `KESTO` the progress in "KESTO 10K", out of five. */
type Kesto = { ATC?: string; DR?: string; KESTO?: string | number };

const { reducer, requests } = defineRequests('home', {
  kesto: query({
    key: 'getKestoResponse',
    type: 'GET_KESTO',
    initial: [],
    send: mobileAction<undefined, Kesto>('kzr_login/get_kesto', {
      omitDefaultFields: true,
      autoFields: ['regcode'],
    }),
  }),
});

export { requests };

type Fields = {
  /** The section of services that was last chosen in the drawer. */
  activeDrawer: string;
  /** Whether the search and the tab bar are hidden, as they are after scrolling down. */
  isScrollDown: boolean;
  fund: RequestState<WalletEntry[]>;
};

export const selectHome = (state: AppState) => state.home as unknown as Fields;

const initialState: Partial<Fields> = { activeDrawer: 'CorvanePay', isScrollDown: false };

/** Replies of "Send Money" and "Bills" may have the new balance of the peso wallet. */
function updateBalance({ fund }: Partial<Fields>, { data }: Action): Partial<Fields> {
  const balance = (data as { balanceAfterSender?: string | number }).balanceAfterSender ?? '';
  if (!fund || balance === '') return {};
  const wallets = fund.data.map((each) => (each.name === 'Wallet' ? { ...each, balance } : each));
  return { fund: { ...fund, data: wallets } };
}

export const home = joinReducers(
  reducer,
  walletsReducer,
  createReducer(initialState, {
    'home/types/SET_ACTIVE_DRAWER': (_, { data }) => ({ activeDrawer: data as string }),
    'tabs/types/SCROLL_DOWN_ENABLED': (_, { data }) => ({ isScrollDown: data as boolean }),
    'sendmoney/types/SEND_MONEY_SUCCESS': updateBalance,
    'bills/types/BILLS_TRANSACTION_SUCCESS': updateBalance,
  }),
);

export const chooseSection = (title: string): Action => ({
  type: 'home/types/SET_ACTIVE_DRAWER',
  data: title,
});

export const setScrollDown = (isDown: boolean): Action => ({
  type: 'tabs/types/SCROLL_DOWN_ENABLED',
  data: isDown,
});
