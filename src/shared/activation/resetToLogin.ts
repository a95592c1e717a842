import { CommonActions } from '@react-navigation/native';

/** Begins at the login anew: its route may still show the step of the sign-up that led away from it. */
export const resetToLogin = CommonActions.reset({ routes: [{ name: 'LoginScreen' }] });
