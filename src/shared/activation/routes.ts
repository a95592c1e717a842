import { feature } from '@/core/navigation/feature';

/** The way of an account from its making to its first login, for every stack that it can begin in. */
export const activationRoutes = [
  {
    name: 'EmailVerification',
    header: 'none',
    screen: feature(() => import('./EmailVerification'), 'EmailVerification'),
  },
  {
    name: 'MobileVerification',
    header: 'none',
    screen: feature(() => import('./MobileVerification'), 'MobileVerification'),
  },
  {
    name: 'SuccessScreen',
    header: 'none',
    screen: feature(() => import('./ActivationSuccess'), 'ActivationSuccess'),
  },
] as const;
