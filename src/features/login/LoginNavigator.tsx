import { defineStack } from '@/components/page/stack';
import { lazyScreen } from '@/core/navigation/lazyScreen';
import { activationRoutes } from '@/shared/activation/routes';
import { FirstScreen } from './FirstScreen';

// The app starts with this file, so only the login is loaded at once.
const ForgotPassword = lazyScreen(() => import('./ForgotPassword'), 'ForgotPassword');
const FBSignup = lazyScreen(() => import('./signup/FBSignup'), 'FBSignup');

export default defineStack([
  { name: 'Login', header: 'none', screen: FirstScreen },
  { name: 'ForgotPassword', header: 'none', screen: ForgotPassword },
  ...activationRoutes,
  { name: 'FBSignup', header: 'none', screen: FBSignup },
]);
