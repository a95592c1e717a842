import { defineStack } from '@/components/stack';
import { ForgotPassword } from './ForgotPassword';
import { SignupWizard } from './signup/SignupWizard';

export default defineStack([
  { name: 'Login', header: 'none', screen: SignupWizard },
  { name: 'ForgotPassword', header: 'none', screen: ForgotPassword },
]);
