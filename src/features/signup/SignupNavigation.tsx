import { defineStack } from '@/components/page/stack';
import { activationRoutes } from '@/shared/activation/routes';
import { Register } from './Register';

export default defineStack([
  { name: 'Register', header: 'none', screen: Register },
  ...activationRoutes,
]);
