import { ActivationSuccess } from '@/components/activation/ActivationSuccess';
import { EmailVerification } from '@/components/activation/EmailVerification';
import { MobileVerification } from '@/components/activation/MobileVerification';
import { defineStack } from '@/components/stack';
import { ForgotPassword } from './ForgotPassword';
import { LoginScreen } from './LoginScreen';

const Login = () => <LoginScreen onCreateAccount={() => {}} />;

export default defineStack([
  { name: 'Login', header: 'none', screen: Login },
  { name: 'ForgotPassword', header: 'none', screen: ForgotPassword },
  { name: 'EmailVerification', header: 'none', screen: EmailVerification },
  { name: 'MobileVerification', header: 'none', screen: MobileVerification },
  { name: 'SuccessScreen', header: 'none', screen: ActivationSuccess },
]);
