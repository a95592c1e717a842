import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { downToHub } from './road';

/**
 * Opening a route that the stack already holds returns to it instead of adding a second copy.
 * `popTo` a route that it lacks leaves no step of the road there below the new one.
 */
export function returningRouter<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const returning =
        action.type === 'NAVIGATE'
          ? { ...action, payload: { ...action.payload, pop: true } }
          : action;
      const next = router.getStateForAction(state, returning as Action, options);
      if (action.type !== 'POP_TO' || !next) return next;
      const opened = next.routes[next.routes.length - 1];
      if (state.routes.some(({ key }) => key === opened.key)) return next;
      const routes = [...downToHub(state.routes), opened];
      return { ...next, routes, index: routes.length - 1 } as State;
    },
  };
}
