import { defineStack } from '@/components/page/stack';
import { PaymentPage } from '@/shared/cardPayment/PaymentPage';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { BankInfo } from './bank/BankInfo';
import { BankTransfer } from './bank/BankTransfer';
import { BankVerify } from './bank/BankVerify';
import {
  BankTransCancel,
  BankTransPending,
  BankTransRejected,
  BankTransSuccess,
} from './bank/Outcomes';
import { CashIn } from './CashIn';
import { CardAmount } from './cards/CardAmount';
import { CardDetails } from './cards/CardDetails';
import { CardSummary } from './cards/CardSummary';
import { DragonpayServices } from './dragonpay/Channels';
import { Dragonpay } from './dragonpay/Dragonpay';
import { TransactionsHistory } from './dragonpay/TransactionsHistory';
import { CashinCards, CashinCustomerInfo } from './gateways/CardHolder';
import { PaynamicsWallet } from './gateways/PaynamicsWallet';
import { WenzopayGateway, WenzopayGatewaySummary } from './gateways/Wenzopay';
import { Outlet, OutletPending, OutletSuccess, OutletSummary } from './Outlet';

const title = 'Cash In';
const outlet = 'Cash In • Outlet';
const details = 'Transaction Details';

export default defineStack([
  { name: 'CashIn', hub: true, title, screen: CashIn },

  { name: 'BankTransfer', title, params: { list: 'BankTransfer' }, screen: BankTransfer },
  { name: 'Wallets', title, params: { list: 'Wallets' }, screen: BankTransfer },
  { name: 'Cards', title, params: { list: 'Cards' }, screen: BankTransfer },
  { name: 'CashinViaBank', title: 'Cash In • Bank Transfer', screen: BankInfo, overlay: ChatFloat },
  { name: 'BankVerify', title: 'Verify Transaction', screen: BankVerify },
  { name: 'BankTransPending', title: details, screen: BankTransPending },
  { name: 'BankTransRejected', title: details, screen: BankTransRejected },
  { name: 'BankTransCancel', title: details, screen: BankTransCancel },
  { name: 'BankTransSuccess', header: 'none', screen: BankTransSuccess },

  { name: 'ViaOutlet', title: outlet, screen: Outlet, overlay: ChatFloat },
  { name: 'OutletSummary', title: outlet, screen: OutletSummary },
  { name: 'OutletPending', title: outlet, screen: OutletPending },
  { name: 'OutletSuccess', header: 'none', screen: OutletSuccess },

  { name: 'DragonpayServices', title: 'Cash in', screen: DragonpayServices },
  { name: 'Dragonpay', title: 'Cash in', screen: Dragonpay, overlay: ChatFloat },
  { name: 'RecentTransaction', title: 'Recent Transaction', screen: TransactionsHistory },

  { name: 'CreditCard', title, params: { kind: 'credit' }, screen: CardAmount },
  { name: 'CreditCardDetails', title, params: { kind: 'credit' }, screen: CardDetails },
  { name: 'CCSummary', title, screen: CardSummary },
  { name: 'DebitCard', title, params: { kind: 'debit' }, screen: CardAmount },
  { name: 'DebitCardDetails', title, params: { kind: 'debit' }, screen: CardDetails },
  { name: 'DebitSummary', title, screen: CardSummary },

  { name: 'PaynamicsWallet', title, screen: PaynamicsWallet },
  {
    name: 'PaynamicsPaymentGateway',
    header: 'none',
    params: { noHeader: true, isWallet: true },
    screen: PaymentPage,
  },
  { name: 'CashinCards', title: 'Cash in', screen: CashinCards, overlay: ChatFloat },
  { name: 'CashinCustomerInfo', title: 'Cash in', screen: CashinCustomerInfo },
  { name: 'PaynamicsCardGateway', header: 'none', params: { noHeader: true }, screen: PaymentPage },

  { name: 'WenzopayGateway', title, screen: WenzopayGateway },
  { name: 'WenzopayGatewaySummary', title: 'Cash In • Rates', screen: WenzopayGatewaySummary },
  { name: 'WenzopayGatewayScreen', title, screen: PaymentPage },
]);
