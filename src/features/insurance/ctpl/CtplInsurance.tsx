import { type Step, Wizard } from '@/components/wizard/Wizard';
import { AssuredAddress } from './AssuredAddress';
import { CarInformation, CtplPersonalInformation, UploadID } from './CtplSteps';
import { CtplSummary } from './CtplSummary';
import type { CtplSignup } from './fields';

const steps: Step<Partial<CtplSignup>>[] = [
  { name: 'id', title: 'Upload OR/CR', screen: UploadID },
  { name: 'vehicle', title: 'Vehicle Details', screen: CarInformation },
  { name: 'owner', title: 'General Information', screen: CtplPersonalInformation },
  { name: 'address', screen: AssuredAddress },
  { name: 'quote', title: 'Quotation Information', screen: CtplSummary },
];

/** Compulsory third party liability cover for a vehicle. */
export const CtplInsurance = () => (
  <Wizard
    steps={() => steps}
    initialValues={{ country: 'Philippines' }}
    number={1}
    totalSteps={steps.length}
    stepsThatExit={1}
  />
);
