import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { DetailsRecord, TransactionDetails } from './Details';
import {
  BeneficiaryForm,
  BeneficiaryRecord,
  BeneficiarySearch,
  SenderForm,
  SenderRecord,
  SenderSearch,
} from './People';
import { SenderID } from './SenderID';
import { Summary } from './Summary';

const title = 'Remittance';

export const westernRoutes = [
  { name: 'WesternUnionPayout', title, screen: SenderSearch, overlay: ChatFloat },
  { name: 'WesternUnionPayoutSenderForm', title, screen: SenderForm },
  { name: 'WesternUnionPayoutSenderSummary', title, screen: SenderRecord },
  { name: 'WesternUnionPayoutBeneficiaryDetails', title, screen: BeneficiarySearch },
  { name: 'WesternUnionPayoutBeneficiaryForm', title, screen: BeneficiaryForm },
  { name: 'WesternUnionPayoutBeneficiarySummary', title, screen: BeneficiaryRecord },
  { name: 'WesternUnionPayoutTransactionDetails', title, screen: TransactionDetails },
  { name: 'WesternUnionPayoutTransactionSummary', title, screen: DetailsRecord },
  { name: 'WesternUnionPayoutSenderID', title, screen: SenderID },
  { name: 'WesternUnionPayoutFinalSummary', title, screen: Summary },
  { name: 'WesternUnionPayoutSuccess', header: 'none', screen: ReceiptScreen },
] as const;
