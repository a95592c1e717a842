import { CommonActions, type NavigationState } from '@react-navigation/native';

type Route = NavigationState['routes'][number];

export function keepRoutes(
  state: NavigationState,
  isKept: (route: Route) => boolean,
  ...added: Route[]
): CommonActions.Action {
  const routes = [...state.routes.filter(isKept), ...added];
  // A stack can't be empty, so keep the current routes.
  if (routes.length === 0) return CommonActions.reset(state);
  return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
}
