import { useState } from 'react';
import { type Step, type StepProps, Wizard } from '@/components/wizard/Wizard';
import { feature } from '@/core/navigation/feature';
import { useParams } from '@/core/navigation/hooks';
import { LoginScreen } from './LoginScreen';
import { MainPage } from './signup/MainPage';

const SignupWizard = feature(() => import('./signup/SignupWizard'), 'SignupWizard');

type Opening = { join: () => void };

const Login = ({ values }: StepProps<Opening>) => <LoginScreen onCreateAccount={values.join} />;

const steps: Step<Opening>[] = [
  { name: 'MainPage', screen: MainPage, header: 'none' },
  { name: 'Login', screen: Login, header: 'arrow' },
];

/** What whoever is not logged in sees first: the login, until they want an account. */
export function FirstScreen() {
  const { step } = useParams<{ step: string }>();
  const [isJoining, setJoining] = useState(false);
  if (isJoining || step) return <SignupWizard />;
  return <Wizard first={{ join: () => setJoining(true) }} steps={() => steps} number={0} of={0} />;
}
