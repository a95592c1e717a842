import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { PadalaSendMoney } from './PadalaSendMoney';
import {
  BeneficiaryForm,
  BeneficiaryRecord,
  BeneficiarySearch,
  SenderForm,
  SenderRecord,
  SenderSearch,
} from './People';
import { FinalSummary, SenderID } from './Send';

const title = 'Send Money';

export const padalaRoutes = [
  { name: 'WenzopadalaSenderDetails', title, screen: SenderSearch },
  { name: 'SenderForm', title, screen: SenderForm },
  { name: 'SenderSummary', title, screen: SenderRecord },
  { name: 'BeneficiaryDetails', title, screen: BeneficiarySearch },
  { name: 'BeneficiaryForm', title, screen: BeneficiaryForm },
  { name: 'BeneficiarySummary', title, screen: BeneficiaryRecord },
  { name: 'SenderID', title, screen: SenderID },
  { name: 'FinalSummary', title, screen: FinalSummary },
  { name: 'WenzoPadalaSuccess', header: 'none', screen: ReceiptScreen },
  { name: 'PadalaSendMoney', title, screen: PadalaSendMoney, overlay: ChatFloat },
] as const;
