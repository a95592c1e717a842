import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { TextField } from '@/components/form/TextField';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { selectSession } from '@/core/session';
import type { AppState } from '@/core/store/store';
import { ActivationPage } from './ActivationPage';
import { requests } from './requests';
import { useIsEmailVerified } from './useIsEmailVerified';

/** For a logged-in member, or for a new account, which verifies its mobile number next. */
export function EmailVerification() {
  const { replace, goBack } = useUntypedNavigation();
  const isLoggedIn = useSelector((state: AppState) => state.login.isLoggedIn);
  const { EMAIL = '', REGCODE = '' } = useSelector((state: AppState) =>
    isLoggedIn ? selectSession(state) : state.register.register,
  );
  const isVerified = useIsEmailVerified();

  useEffect(() => {
    if (isVerified) replace(isLoggedIn ? 'Activation' : 'MobileVerification');
  }, [isVerified, isLoggedIn, replace]);

  return (
    <ActivationPage
      subject="email address."
      picture="verify_email"
      startLabel="Verify Email"
      to={{ email: EMAIL, regcode: REGCODE }}
      target={<TextField label="Email Address" variant="above" value={EMAIL} disabled />}
      send={requests.requestEmailOTP}
      check={requests.validateEmail}
      onLeave={goBack}
    />
  );
}
