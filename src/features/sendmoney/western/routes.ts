import { StatusScreen } from '@/components/payment/StatusPage';
import { AddtionalInformation, TransactionDetails } from './Details';
import {
  BeneficiaryForm,
  BeneficiaryRecord,
  BeneficiarySearch,
  SenderForm,
  SenderRecord,
  SenderSearch,
} from './People';
import { SenderID } from './SenderID';
import { Summary, WesternUnionSuccess } from './Summary';

const title = 'Send Money';

export const westernRoutes = [
  { name: 'WesternUnion', title, screen: SenderSearch },
  { name: 'WesternSenderForm', title, screen: SenderForm },
  { name: 'WesternSenderSummary', title, screen: SenderRecord },
  { name: 'WesternBeneficiaryDetails', title, screen: BeneficiarySearch },
  { name: 'IdentificationDetails', title, screen: BeneficiarySearch },
  { name: 'WesternBeneficiaryForm', title, screen: BeneficiaryForm },
  { name: 'WesternBeneficiarySummary', title, screen: BeneficiaryRecord },
  { name: 'WesternSenderID', title, screen: SenderID },
  { name: 'AddtionalInformation', title, screen: AddtionalInformation },
  { name: 'TransactionDetails', title, screen: TransactionDetails },
  { name: 'WesternFinalSummary', title, screen: Summary },
  { name: 'WesternUnionPending', title, screen: StatusScreen },
  { name: 'WesternUnionSuccess', header: 'none', screen: WesternUnionSuccess },
] as const;
