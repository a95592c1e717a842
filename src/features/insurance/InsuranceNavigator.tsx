import { defineStack } from '@/components/page/stack';
import { ReceiptScreen } from '@/components/payment/Receipt';
import { StatusScreen } from '@/components/payment/StatusPage';
import { CtplInsurance } from './ctpl/CtplInsurance';
import { FPGDetails } from './fpg/FPGDetails';
import { FPGPAI } from './fpg/FPGPAI';
import { FPGSummary } from './fpg/FPGSummary';
import { Insurance } from './Insurance';
import { Malayan } from './malayan/Malayan';
import { MalayanBenefitsConfirm } from './malayan/MalayanBenefitsConfirm';
import { MalayanCoverageSelect } from './malayan/MalayanCoverageSelect';
import { MalayanDetails } from './malayan/MalayanDetails';
import { MalayanSummary } from './malayan/MalayanSummary';
import { MalayanTransactionOtp } from './malayan/MalayanTransactionOtp';
import { MalayanSuccessv2 } from './malayanclassic/MalayanSuccessv2';
import { MalayanSummaryv2 } from './malayanclassic/MalayanSummaryv2';
import { Malayanv2 } from './malayanclassic/Malayanv2';
import { ProductDetails } from './malayanclassic/ProductDetails';
import { MaxiCare } from './maxicare/MaxiCare';
import { MaxiCareDetails } from './maxicare/MaxiCareDetails';
import { MaxiCareSummary } from './maxicare/MaxiCareSummary';

const accident = 'Personal Accident Insurance';
const health = 'Prepaid Health Insurance';

export default defineStack([
  { name: 'Insurance', hub: true, title: 'Insurance', screen: Insurance },

  { name: 'FPGPAI', title: accident, screen: FPGPAI },
  { name: 'FPGDetails', title: accident, screen: FPGDetails },
  { name: 'FPGSummary', title: accident, screen: FPGSummary },
  { name: 'FPGPending', title: 'Transaction Details', screen: StatusScreen },
  // Coverages depend on a chosen policy, so this route starts the wizard from the beginning.
  { name: 'CoveragePage', title: accident, screen: FPGPAI },

  { name: 'Malayan', title: accident, screen: Malayan },
  { name: 'MalayanBenefitsConfirm', title: 'Insurance', screen: MalayanBenefitsConfirm },
  { name: 'MalayanCoverageSelect', title: 'Insurance', screen: MalayanCoverageSelect },
  { name: 'MalayanDetails', title: accident, screen: MalayanDetails },
  { name: 'MalayanSummary', title: 'Payment Confirmation', screen: MalayanSummary },
  { name: 'MalayanTransactionOtp', title: 'Authentication', screen: MalayanTransactionOtp },
  { name: 'MalayanTransactionReceipt', header: 'none', screen: ReceiptScreen },
  { name: 'MalayanPending', title: accident, screen: StatusScreen },

  { name: 'Maxicare', title: health, header: 'none', screen: MaxiCare },
  { name: 'MaxiCareDetails', title: health, screen: MaxiCareDetails },
  { name: 'MaxiCareSummary', title: health, screen: MaxiCareSummary },
  { name: 'MaxiCarePending', title: health, screen: StatusScreen },

  { name: 'CtplInsurance', header: 'none', screen: CtplInsurance },
  { name: 'CtplSuccess', header: 'none', screen: ReceiptScreen },

  { name: 'Malayanv2', header: 'none', screen: Malayanv2 },
  { name: 'ProductDetails', title: 'Personal Accident', screen: ProductDetails },
  { name: 'MalayanSummaryv2', title: 'Transacation Details', screen: MalayanSummaryv2 },
  { name: 'MalayanSuccessv2', header: 'none', screen: MalayanSuccessv2 },
]);
