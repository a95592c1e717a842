import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { Amendment } from './Amendment';
import { BeneficiarySearch } from './BeneficiarySearch';
import { CancelOrRefund } from './CancelOrRefund';
import { Cebuana } from './Cebuana';
import { BeneficiaryRecord, SenderRecord } from './Parties';
import { PersonForm } from './PersonForm';
import { AmountAndCurrency, Review, TotalSummary } from './Send';
import { SenderSearch } from './SenderSearch';
import { CheckReference, EmailVerification } from './SendOnHold';
import { Cancelled, Pending } from './StatusCards';

const title = 'Cebuana';

export const cebuanaRoutes = [
  { name: 'WenzoToCebuana', hub: true, title, screen: Cebuana, overlay: ChatFloat },
  { name: 'CebuanaClientList', title, screen: SenderSearch },
  { name: 'CebuaneSenderForm', title, screen: PersonForm },
  { name: 'CebuanaBeneficiaryDetails', title, screen: BeneficiarySearch },
  { name: 'CebuanaBeneficiaryForm', title, screen: PersonForm },
  { name: 'CebuanaSenderSummary', title, screen: SenderRecord },
  { name: 'CebuanaBeneficiarySummary', title, screen: BeneficiaryRecord },
  { name: 'CebuanaSummary', title, screen: Review },
  { name: 'CebuanaAmountCurrency', title, screen: AmountAndCurrency },
  { name: 'CebuanaTotalSummary', title, screen: TotalSummary },
  { name: 'CebuanaEmailVerification', title, screen: EmailVerification },
  { name: 'CebuanaSuccess', header: 'none', screen: ReceiptScreen },
  { name: 'CebuanaCheckReference', title, screen: CheckReference },
  { name: 'CebuanaCancellation', title, params: { action: 'cancel' }, screen: CancelOrRefund },
  { name: 'CebuanaRefund', title, params: { action: 'refund' }, screen: CancelOrRefund },
  // Members can't reach these screens yet.
  { name: 'CebuanaAmendment', title, screen: Amendment },
  { name: 'AddCebuanaBeneficiary', title, params: { allowsEnye: true }, screen: PersonForm },
  { name: 'CebuanaPending', title, screen: Pending },
  { name: 'CebuanaCancel', title, screen: Cancelled },
] as const;
