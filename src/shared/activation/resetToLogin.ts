import { CommonActions } from '@react-navigation/native';

/**
 * Resets the stack, because the old login route may still show the sign-up step that the member
 * left.
 */
export const resetToLogin = CommonActions.reset({ routes: [{ name: 'LoginScreen' }] });
