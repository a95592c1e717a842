import { useSelector } from 'react-redux';
import { SuccessCard } from '@/components/page/SuccessCard';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { LOGIN_COMPLETE } from '@/core/store/reducers';
import { type AppState, dispatch } from '@/core/store/store';
import { resetToLogin } from './resetToLogin';

/**
 * The last page of an activation. Logs in if `proved` is the regcode of the account that was just
 * verified; otherwise goes to the login page.
 */
export function ActivationSuccess({ proved }: { proved?: string }) {
  const navigator = useUntypedNavigation();
  const account = useSelector((state: AppState) => state.register.register);

  function proceed() {
    const isProved = account.REGCODE !== undefined && account.REGCODE === proved;
    if (isProved) dispatch({ type: LOGIN_COMPLETE, data: account });
    else navigator.dispatch(resetToLogin);
  }

  return (
    <SuccessCard
      title={['Your account', 'is all set.']}
      action="Tap here to continue"
      onPress={proceed}
    />
  );
}
