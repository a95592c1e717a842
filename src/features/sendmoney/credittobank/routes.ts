import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { BankDetails } from './BankDetails';
import {
  BeneficiaryForm,
  BeneficiaryRecord,
  BeneficiarySearch,
  SenderForm,
  SenderRecord,
  SenderSearch,
} from './People';
import { Summary } from './Summary';

const title = 'Credit to Bank';

export const creditToBankRoutes = [
  { name: 'CreditToBank', title: 'Send Money', screen: SenderSearch, overlay: ChatFloat },
  { name: 'CreditToBankSenderDetails', title, screen: SenderForm },
  { name: 'CreditToBankSenderSummary', title, screen: SenderRecord },
  { name: 'SelectBeneficiary', title: 'Send Money', screen: BeneficiarySearch },
  { name: 'CreditToBankBeneficiaryForm', title, screen: BeneficiaryForm },
  { name: 'CreditToBankBeneficiarySummary', title, screen: BeneficiaryRecord },
  { name: 'CreditToBankSenderID', title, screen: BankDetails },
  { name: 'TransactionSummary', title, screen: Summary },
  { name: 'CTBSuccess', header: 'none', screen: ReceiptScreen },
] as const;
