import { defineStack } from '@/components/page/stack';
import { ReceiptScreen } from '@/components/payment/Receipt';
import { Cashout } from './Cashout';
import { CashoutService } from './CashoutService';
import { BankTransactionsHistory } from './History';
import { InfoPage } from './InfoPage';
import { BankSenderInfo, ReceiverInfo } from './RecordViews';
import { ContactForm } from './registration/ContactForm';
import { IdForm } from './registration/IdForm';
import { PersonalForm } from './registration/PersonalForm';
import { ReceiverForm } from './registration/ReceiverForm';
import { Sender } from './Sender';
import { NetbankTransactionSummary } from './Summary';

const title = 'Bank to Bank';

export default defineStack([
  { name: 'BankToBank', hub: true, title: 'Credit to Bank', screen: Cashout },
  { name: 'CashOut', hub: true, title: 'Bank To Bank', screen: Cashout },
  { name: 'CashoutServices', title: 'Bank To Bank', screen: CashoutService },
  { name: 'Sender', title, screen: Sender },
  { name: 'SenderInfo', title, screen: BankSenderInfo },
  { name: 'ReceiverInfo', title, screen: ReceiverInfo },
  { name: 'InfoPage', title, screen: InfoPage },
  { name: 'PersonalForm', title, screen: PersonalForm },
  { name: 'ContactForm', title, screen: ContactForm },
  { name: 'IdForm', title, screen: IdForm },
  { name: 'ReceiverForm', title, screen: ReceiverForm },
  { name: 'TransactionSummary', title: 'Transaction Summary', screen: NetbankTransactionSummary },
  { name: 'CashoutSuccess', header: 'none', screen: ReceiptScreen },
  { name: 'BankTransactionSummary', title: 'Transaction Summary', screen: BankTransactionsHistory },
]);
