import { useSelector } from 'react-redux';
import { SuccessCard } from '@/components/page/SuccessCard';
import { useNavigator } from '@/core/navigation/byName';
import { LOGIN_COMPLETE } from '@/core/store/reducers';
import { type AppState, dispatch } from '@/core/store/store';
import { toLogin } from './toLogin';

/**
 * The end of an activation. It opens the account whose number was just proved, the one that
 * `proved` names; whoever comes here another way goes on to the login.
 */
export function ActivationSuccess({ proved }: { proved?: string }) {
  const navigator = useNavigator();
  const account = useSelector((state: AppState) => state.register.register);

  function proceed() {
    const isProved = account.REGCODE !== undefined && account.REGCODE === proved;
    if (isProved) dispatch({ type: LOGIN_COMPLETE, data: account });
    else navigator.dispatch(toLogin);
  }

  return (
    <SuccessCard
      title={['Your account', 'is all set.']}
      action="Tap here to continue"
      onPress={proceed}
    />
  );
}
