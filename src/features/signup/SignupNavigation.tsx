import { ActivationSuccess } from '@/components/activation/ActivationSuccess';
import { EmailVerification } from '@/components/activation/EmailVerification';
import { MobileVerification } from '@/components/activation/MobileVerification';
import { defineStack } from '@/components/stack';
import { Register } from './Register';

export default defineStack([
  { name: 'Register', header: 'none', screen: Register },
  { name: 'EmailVerification', header: 'none', screen: EmailVerification },
  { name: 'MobileVerification', header: 'none', screen: MobileVerification },
  { name: 'SuccessScreen', header: 'none', screen: ActivationSuccess },
]);
