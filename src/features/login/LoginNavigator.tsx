import { defineStack } from '@/components/stack';
import { ForgotPassword } from './ForgotPassword';
import { LoginScreen } from './LoginScreen';

const Login = () => <LoginScreen onCreateAccount={() => {}} />;

export default defineStack([
  { name: 'Login', header: 'none', screen: Login },
  { name: 'ForgotPassword', header: 'none', screen: ForgotPassword },
]);
