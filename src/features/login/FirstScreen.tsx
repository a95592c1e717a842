import { type Step, type StepProps, Wizard } from '@/components/wizard/Wizard';
import { lazyScreen } from '@/core/navigation/lazyScreen';
import { LoginScreen } from './LoginScreen';

const SignupWizard = lazyScreen(() => import('./signup/SignupWizard'), 'SignupWizard');

const Login = ({ next }: StepProps<object>) => <LoginScreen onCreateAccount={next} />;

const steps: Step<object>[] = [
  { name: 'Login', screen: Login, header: 'none', back: 'Login' },
  { name: 'SignupWizard', screen: () => <SignupWizard />, header: 'none' },
];

/** The first screen while nobody is logged in: the login page, or the sign-up at `step`. */
export function FirstScreen({ step }: { step?: string }) {
  return step ? (
    <SignupWizard step={step} />
  ) : (
    <Wizard initialValues={{}} steps={() => steps} number={0} totalSteps={0} />
  );
}
