import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** Opening a route that the stack already holds returns to it instead of adding a second copy. */
export function returningRouter<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const returning =
        action.type === 'NAVIGATE'
          ? { ...action, payload: { ...action.payload, pop: true } }
          : action;
      return router.getStateForAction(state, returning as Action, options);
    },
  };
}
