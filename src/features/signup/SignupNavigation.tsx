import { activationRoutes } from '@/components/activation/routes';
import { defineStack } from '@/components/stack';
import { Register } from './Register';

export default defineStack([
  { name: 'Register', header: 'none', screen: Register },
  ...activationRoutes,
]);
