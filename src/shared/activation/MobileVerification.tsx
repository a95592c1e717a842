import { useSelector } from 'react-redux';
import { MobileField } from '@/components/form/PhoneField';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import type { AppState } from '@/core/store/store';
import { ActivationPage } from './ActivationPage';
import { requests } from './requests';
import { resetToLogin } from './resetToLogin';

/** Verifies the mobile number of the account that was registered or logged in last. */
export function MobileVerification() {
  const { replace, dispatch } = useUntypedNavigation();
  const { MOBILE = '', REGCODE = '' } = useSelector((state: AppState) => state.register.register);
  const national = MOBILE.replace(/^(0|\+?63)(?=9)/, '');

  return (
    <ActivationPage
      subject="mobile number."
      picture="verify_mobile"
      startLabel="Verify Mobile"
      to={{ mobileNumber: `0${national}`, regcode: REGCODE }}
      target={<MobileField label="Phone Number" variant="above" value={national} disabled />}
      send={requests.requestMobileOTP}
      check={requests.validateMobile}
      onVerified={() => replace('SuccessScreen', { verifiedRegcode: REGCODE })}
      onLeave={() => dispatch(resetToLogin)}
    />
  );
}
