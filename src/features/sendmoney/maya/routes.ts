import { CheckStatus } from './CheckStatus';
import { BeneficiaryForm, SenderForm } from './Forms';
import { BeneficiaryRecord, BeneficiarySearch, SenderRecord, SenderSearch } from './People';
import { SenderID, UploadID } from './SenderID';
import { Submitted, Summary } from './Summary';

const title = 'Send Money';

export const mayaRoutes = [
  { name: 'CorvanePayToMaya', title, screen: SenderSearch },
  { name: 'MayaSenderForm', title, screen: SenderForm },
  { name: 'MayaSenderSummary', title, screen: SenderRecord },
  { name: 'MayaBeneficiaryDetails', title, screen: BeneficiarySearch },
  { name: 'MayaBeneficiaryForm', title, screen: BeneficiaryForm },
  { name: 'MayaBeneficiarySummary', title, screen: BeneficiaryRecord },
  { name: 'MayaSenderID', title, screen: SenderID },
  { name: 'CorvanePayPadalaUploadID', title, screen: UploadID },
  { name: 'MayaFinalSummary', title, screen: Summary },
  { name: 'MayaSubmitted', title, screen: Submitted },
  { name: 'CheckStatus', title, screen: CheckStatus },
] as const;
