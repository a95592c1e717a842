import { alert } from '@/platform/alert';
import { type Action, LOGOUT } from './store/reducers';

let shown = false;

/** Shows the alert once until the next login or logout, however many requests fail together. */
export function showSessionExpiredAlertOnce(dispatch: (action: Action) => void) {
  if (shown) return;
  shown = true;
  alert(
    'Invalid Session',
    'Session is no longer valid, please log out and log in again.',
    [{ text: 'Okay', onPress: () => dispatch({ type: LOGOUT }) }],
    { dismissable: false },
  );
}

export function resetSessionExpiredAlertGate() {
  shown = false;
}
