import { lazyScreen } from '@/core/navigation/lazyScreen';

/** Add these screens to each stack where a new member can register. */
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
