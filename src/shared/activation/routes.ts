import { lazyScreen } from '@/core/navigation/lazyScreen';

/** The way of an account from its making to its first login, for every stack that it can begin in. */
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
