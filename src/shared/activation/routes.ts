import { lazyScreen } from '@/core/navigation/lazyScreen';

/**
 * The screens between registration and first login, for the stacks where a new member can register.
 */
export const activationRoutes = [
  {
    name: 'EmailVerification',
    header: 'none',
    screen: lazyScreen(() => import('./EmailVerification'), 'EmailVerification'),
  },
  {
    name: 'MobileVerification',
    header: 'none',
    screen: lazyScreen(() => import('./MobileVerification'), 'MobileVerification'),
  },
  {
    name: 'SuccessScreen',
    header: 'none',
    screen: lazyScreen(() => import('./ActivationSuccess'), 'ActivationSuccess'),
  },
] as const;
