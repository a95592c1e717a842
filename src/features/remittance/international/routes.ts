import { ReceiptScreen } from '@/components/payment/Receipt';
import { AddId } from './AddId';
import { BeneficiaryInfo, BeneficiaryUpdate } from './Beneficiary';
import { ControlNo, SenderInfo } from './Lookup';
import { PartnerList } from './Partners';
import { Summary } from './Summary';

const title = 'Payout';

export const internationalRoutes = [
  { name: 'CebuanaInternationalPayout', title, screen: PartnerList },
  { name: 'ControlNo', title, screen: ControlNo },
  { name: 'SenderInfo', title, screen: SenderInfo },
  { name: 'CebuanaAddID', title, screen: AddId },
  { name: 'PayoutSummary', title, screen: Summary },
  { name: 'BeneficiaryUpdate', title, screen: BeneficiaryUpdate },
  { name: 'BeneficiaryInfo', title, screen: BeneficiaryInfo },
  { name: 'CebuanaIternationalSuccess', header: 'none', screen: ReceiptScreen },
] as const;
