import { defineStack } from '@/components/page/stack';
import { StatusScreen } from '@/components/payment/StatusPage';
import { FPGDetails } from './fpg/FPGDetails';
import { FPGPAI } from './fpg/FPGPAI';
import { FPGSummary } from './fpg/FPGSummary';
import { Insurance } from './Insurance';
import { MaxiCare } from './maxicare/MaxiCare';
import { MaxiCareDetails } from './maxicare/MaxiCareDetails';
import { MaxiCareSummary } from './maxicare/MaxiCareSummary';

const accident = 'Personal Accident Insurance';
const health = 'Prepaid Health Insurance';

export default defineStack([
  { name: 'Insurance', title: 'Insurance', screen: Insurance },

  { name: 'FPGPAI', title: accident, screen: FPGPAI },
  { name: 'FPGDetails', title: accident, screen: FPGDetails },
  { name: 'FPGSummary', title: accident, screen: FPGSummary },
  { name: 'FPGPending', title: 'Transaction Details', screen: StatusScreen },
  // Without a policy there is no coverage to choose, so it begins where the wizard does.
  { name: 'CoveragePage', title: accident, screen: FPGPAI },

  { name: 'MalayanPending', title: accident, screen: StatusScreen },

  { name: 'Maxicare', title: health, header: 'none', screen: MaxiCare },
  { name: 'MaxiCareDetails', title: health, screen: MaxiCareDetails },
  { name: 'MaxiCareSummary', title: health, screen: MaxiCareSummary },
  { name: 'MaxiCarePending', title: health, screen: StatusScreen },
]);
