import { useRequestState } from '@/core/requests/useRequest';
import { requests } from './requests';

/**
 * Check this before you open `EmailVerification` for a logged-in member. If the address is already
 * verified, that screen can't open the next one while its stack is still being loaded.
 */
export const useIsEmailVerified = () => useRequestState(requests.validateEmail).reply !== undefined;
