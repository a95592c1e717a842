import { lazyScreen } from '@/core/navigation/lazyScreen';

/**
 * The screens between registration and first login, for every stack where a registration can start.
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
