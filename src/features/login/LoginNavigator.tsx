import { ActivationSuccess } from '@/components/activation/ActivationSuccess';
import { EmailVerification } from '@/components/activation/EmailVerification';
import { MobileVerification } from '@/components/activation/MobileVerification';
import { defineStack } from '@/components/stack';
import { ForgotPassword } from './ForgotPassword';
import { FBSignup } from './signup/FBSignup';
import { SignupWizard } from './signup/SignupWizard';

export default defineStack([
  { name: 'Login', header: 'none', screen: SignupWizard },
  { name: 'ForgotPassword', header: 'none', screen: ForgotPassword },
  { name: 'EmailVerification', header: 'none', screen: EmailVerification },
  { name: 'MobileVerification', header: 'none', screen: MobileVerification },
  { name: 'SuccessScreen', header: 'none', screen: ActivationSuccess },
  { name: 'FBSignup', header: 'none', screen: FBSignup },
]);
