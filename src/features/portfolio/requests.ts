import { action, jsonPost } from '@/core/requests/senders';
import { defineRequests, payment, query } from '@/core/requests/table';
import type { Completion, LedgerRecord, PayoutType } from './plans/ledger';
import type { PropertyBidRecord, PropertyRecord, WalletData } from './properties/records';

type PayIn = { amount: string; transpass: string };
type PayOut = { payin_id: LedgerRecord['id']; payouttype: PayoutType; transpass: string };
type Bid = { property_id: PropertyRecord['rowid']; amount: string; transpass: string };

const findBids =
  'search for "Portfolio", open it, press "Ravenholt Property" and then "Portfolio Management".';

const fixedFields = { maturity_type: 'YEARLY' };

function planRequests(plan: 'Sefto' | 'Ravenholt') {
  const name = plan.toLowerCase();
  const keyAndType = (key: string, type: string) => ({
    key: `${plan}${key}Response`,
    type: `${plan.toUpperCase()}_${type}`,
  });
  return {
    computation: query({
      ...keyAndType('MaturityComputation', 'MATURITY_COMPUTATION'),
      send: action<{ amount: string }, { D?: string | number }>(
        `kzr_${name}/maturity_computation`,
        {
          autoFields: ['ip_address'],
          fixedFields,
        },
      ),
    }),
    payIn: payment({
      ...keyAndType('PayIn', 'PAY_IN'),
      send: action<PayIn, Completion>(`kzr_${name}/payin_transaction`, {
        sign: 'transaction',
        autoFields: ['email', 'ip_address'],
        fixedFields,
      }),
    }),
    payOut: payment({
      ...keyAndType('PayOut', 'PAY_OUT'),
      send: action<PayOut, Completion>(`kzr_${name}/payout_transaction`, {
        sign: 'transaction',
        autoFields: ['ip_address'],
      }),
    }),
    ledger: query({
      ...keyAndType('Transactions', 'TRANSACTIONS'),
      send: action<undefined, { D?: LedgerRecord[] }>(`kzr_${name}/${name}_payin_cash_ledger`, {
        autoFields: ['ip_address'],
      }),
    }),
  };
}

const ravenholt = planRequests('Ravenholt');
const sefto = planRequests('Sefto');

const postAsMember = <Data>(path: string) =>
  jsonPost<undefined, Data>(`/portfolio/${path}`, { autoFields: ['regcode'] });

export const { reducer: portfolio, requests } = defineRequests('portfolio', {
  RavenholtMaturityComputation: ravenholt.computation,
  RavenholtPayIn: ravenholt.payIn,
  RavenholtPayOut: ravenholt.payOut,
  RavenholtTransactions: ravenholt.ledger,
  SeftoMaturityComputation: sefto.computation,
  SeftoPayIn: sefto.payIn,
  SeftoPayOut: sefto.payOut,
  SeftoTransactions: sefto.ledger,
  PortfolioDashboard: query({
    key: 'PortfolioDashboardResponse',
    type: 'PORTFOLIO_DASHBOARD',
    // Keep null figures, because the dashboard has a card for them, too.
    keepNulls: true,
    send: action<undefined, Record<string, unknown>>('kzr_portfolio/portfolio_dashboard'),
  }),
  RavenholtFetchProperties: query({
    key: 'RavenholtFetchPropertiesResponse',
    type: 'FETCH_PROPERTIES',
    startSuffix: 'INPROGRESS',
    send: postAsMember<PropertyRecord[]>('get_property_list'),
  }),
  RavenholtPropertyFetchBids: query({
    key: 'RavenholtPropertyFetchBidsResponse',
    type: 'FETCH_PROPERTY_BIDS',
    startSuffix: 'INPROGRESS',
    send: postAsMember<PropertyBidRecord[]>('fetch_property_bids'),
  }),
  RavenholtPropertyBidding: payment({
    key: 'RavenholtPropertyBiddingResponse',
    type: 'PROPERTY_PROCEED_BID',
    startSuffix: 'INPROGRESS',
    send: jsonPost<Bid, { TN?: string }>('/portfolio/proceed_bidding', {
      autoFields: ['regcode', 'ip'],
    }),
    // Send the member to the list of bids, because the wallet's report doesn't contain them.
    successMessage: () => `Your bid was submitted. To see it, ${findBids}`,
    unknownOutcomeMessage: `We did not get a clear response, so this bid may have gone through. Before you bid again, ${findBids}`,
  }),
  RavenholtPropertyGetWallet: query({
    key: 'RavenholtPropertyGetWalletResponse',
    type: 'PROPERTY_GET_WALLET',
    startSuffix: 'INPROGRESS',
    send: postAsMember<WalletData>('check_available_wallet'),
  }),
});
