import { useSelector } from 'react-redux';
import { MobileField } from '@/components/form/PhoneField';
import { useNavigator } from '@/core/navigation/byName';
import type { AppState } from '@/core/store/store';
import { ActivationPage } from './ActivationPage';
import { requests } from './requests';
import { toLogin } from './toLogin';

/** Proves the mobile number of the account that was made or logged in last. */
export function MobileVerification() {
  const { replace, dispatch } = useNavigator();
  const { MOBILE = '', REGCODE = '' } = useSelector((state: AppState) => state.register.register);
  const national = MOBILE.replace(/^(0|\+?63)(?=9)/, '');

  return (
    <ActivationPage
      what="mobile number."
      picture="verify_mobile"
      start="Verify Mobile"
      to={{ mobileNumber: `0${national}`, regcode: REGCODE }}
      target={<MobileField label="Phone Number" variant="above" value={national} disabled />}
      send={requests.requestMobileOTP}
      check={requests.validateMobile}
      onProved={() => replace('SuccessScreen', { proved: REGCODE })}
      onLeave={() => dispatch(toLogin)}
    />
  );
}
