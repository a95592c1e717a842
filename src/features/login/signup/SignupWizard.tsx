/*
 * Joins the sign-up pages into one wizard and sets their order. The account type in the form
 * values picks the list, so a choice on the type page changes the steps after it. A step given
 * from outside selects a separate list and opens the wizard there. The lists share their first two
 * and last two steps, so jumps to Login or Success work in each.
 */
import { type Step, Wizard } from '@/components/wizard/Wizard';
import { LoginScreen } from '../LoginScreen';
import { AdditionalInfo, NetworkDetails, RegActivation } from './DealerSteps';
import { type AccountType, emptyForm, type SignupStep } from './form';
import { LoginDetails } from './LoginDetails';
import { MainPage } from './MainPage';
import { MobileSignup } from './MobileSignup';
import { NetworkInfo } from './NetworkInfo';
import { NewAccountType } from './NewAccountType';
import { PINSetup } from './PINSetup';
import { Registration } from './Registration';
import { ReviewDetails } from './ReviewDetails';
import { Success } from './Success';

type Steps = Step<typeof emptyForm>[];

/**
 * Fits the login screen into the wizard: creating an account simply means going to the next step.
 */
const Login = ({ next }: SignupStep) => <LoginScreen onCreateAccount={next} />;

/**
 * These come before the default start, NewAccountType, so they are reached by going back or by a
 * jump to their name.
 */
const firstSteps: Steps = [
  { name: 'MainPage', screen: MainPage, header: 'none' },
  { name: 'Login', screen: Login, header: 'none', back: 'Login' },
];
const lastSteps: Steps = [
  { name: 'ReviewDetails', screen: ReviewDetails },
  { name: 'Success', screen: Success, header: 'none', back: 'Login' },
];

/**
 * NewAccountType is third in both lists, so the user's place stays the same when the type changes
 * on that page.
 */
const stepsByAccountType: Record<AccountType, Steps> = {
  'Free Account': [
    ...firstSteps,
    { name: 'NewAccountType', screen: NewAccountType, header: 'arrow' },
    { name: 'Registration', screen: Registration },
    { name: 'MobileSignup', screen: MobileSignup },
    { name: 'PINSetup', screen: PINSetup },
    ...lastSteps,
  ],
  Dealer: [
    ...firstSteps,
    { name: 'NewAccountType', screen: NewAccountType },
    { name: 'NetworkInfo', screen: NetworkInfo },
    { name: 'LoginDetails', screen: LoginDetails },
    ...lastSteps,
  ],
};

/** Replaces the account type's steps if the wizard opens at a given `step`. */
const otherSteps: Steps = [
  ...firstSteps,
  { name: 'RegActivation', screen: RegActivation },
  { name: 'NetworkDetails', screen: NetworkDetails },
  { name: 'AdditionalInfo', screen: AdditionalInfo },
  ...lastSteps,
];

/**
 * The key makes React mount a new wizard when the step changes; otherwise the old values and
 * position would remain.
 */
export function SignupWizard({ step }: { step?: string }) {
  return (
    <Wizard
      key={step}
      initialValues={emptyForm}
      steps={({ acctype }) => (step ? otherSteps : stepsByAccountType[acctype])}
      start={step ?? 'NewAccountType'}
      number={-1}
      totalSteps={5}
    />
  );
}
