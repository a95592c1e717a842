import { useSelector } from 'react-redux';
import { SuccessCard } from '@/components/page/SuccessCard';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { LOGIN_COMPLETE } from '@/core/store/reducers';
import { type AppState, dispatch } from '@/core/store/store';
import { resetToLogin } from './resetToLogin';

/**
 * The button logs in to the account whose mobile number was just verified. If no number was
 * verified, as after a registration with Facebook, it opens the login page.
 */
export function ActivationSuccess({ verifiedRegcode }: { verifiedRegcode?: string }) {
  const navigator = useUntypedNavigation();
  const account = useSelector((state: AppState) => state.register.register);

  function proceed() {
    const isVerified = account.REGCODE !== undefined && account.REGCODE === verifiedRegcode;
    if (isVerified) dispatch({ type: LOGIN_COMPLETE, data: account });
    else navigator.dispatch(resetToLogin);
  }

  return (
    <SuccessCard
      title={['Your account', 'is all set.']}
      actionLabel="Tap here to continue"
      onPress={proceed}
    />
  );
}
