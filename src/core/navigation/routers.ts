import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { downToHub } from './screenFlow';
import { fromCoveredScreen } from './untypedNavigation';

/** Opening a route that is already in the stack returns to it instead of adding a copy. */
export const uniqueRoutesRouter = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Pick<Router<State, Action>, 'getStateForAction'> => ({
  getStateForAction(state, action, options) {
    const returning =
      action.type === 'NAVIGATE'
        ? { ...action, payload: { ...action.payload, pop: true } }
        : action;
    return router.getStateForAction(state, returning as Action, options);
  },
});

/**
 * For the stack inside a feature. `popTo` a route that is not open also removes the current order's
 * screens. If a screen navigates while another feature covers it, that feature stays in front.
 */
export function featureRouter<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Pick<Router<State, Action>, 'getStateForAction' | 'shouldActionChangeFocus'> {
  const { getStateForAction } = uniqueRoutesRouter(router);
  return {
    shouldActionChangeFocus: (action) =>
      action.source !== fromCoveredScreen && router.shouldActionChangeFocus(action),
    getStateForAction(state, action, options) {
      // Ignore a second list item pressed while the first one's screen slides in: that screen would
      // mix the data of both.
      const isCovered = action.type === 'NAVIGATE' && action.source === fromCoveredScreen;
      if (isCovered && nameIn(action) === state.routes[state.index].name) return state;
      const next = getStateForAction(state, action, options);
      if (action.type !== 'POP_TO' || !next) return next;
      const opened = next.routes[next.routes.length - 1];
      if (state.routes.some(({ key }) => key === opened.key)) return next;
      const routes = [...downToHub(state.routes), opened];
      return { ...next, routes, index: routes.length - 1 } as State;
    },
  };
}

const nameIn = ({ payload }: NavigationAction) => (payload as { name?: string }).name;
