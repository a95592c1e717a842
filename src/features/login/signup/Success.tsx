/*
 * Confirms the new account and sends the user to the wizard's login step by its name.
 */
import { SuccessCard } from '@/components/page/SuccessCard';
import type { SignupStep } from './form';

export const Success = ({ goToStep }: SignupStep) => (
  <SuccessCard
    title={['Wow! Your account', 'has been created.']}
    message="Thanks for that, you're all set."
    actionLabel="Proceed to account sign in"
    onPress={() => goToStep('Login')}
  />
);
