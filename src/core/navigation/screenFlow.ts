import type { NavigationState } from '@react-navigation/native';
import { keepRoutes } from './keepRoutes';
import { navigationRef } from './untypedNavigation';

type State = Pick<NavigationState, 'key' | 'routes'>;
type Route = State['routes'][number];

/**
 * A flow: the screens of one order, up to the page `routeKey`. It starts above the last hub, a menu
 * or list whose route has `hub: true`.
 */
type ScreenFlow = { navigator: string; routeKey: string; routeNames: string[] };

export type RemoveFlowOptions = { evenIfOpen?: boolean };

const isHub = ({ params }: Route) => Boolean((params as { hub?: boolean })?.hub);

/** Removes the routes above the last hub; without a hub, all of them. */
export const downToHub = <AnyRoute extends { params?: object }>(routes: AnyRoute[]) =>
  routes.slice(0, routes.map((route) => isHub(route as never)).lastIndexOf(true) + 1);

/** Changes a route's key, so that its screen is mounted again without any entered values. */
export const withNewKey = <AnyRoute extends { key: string }>(route: AnyRoute): AnyRoute => ({
  ...route,
  key: `${route.key}+`,
});

/** The routes after the last hub, up to and including the one with this key. */
export function stepsTo(routeKey: string, { routes }: Pick<State, 'routes'>) {
  const opened = routes.slice(0, routes.findIndex(({ key }) => key === routeKey) + 1);
  return opened.slice(downToHub(opened).length);
}

export function flowTo(routeKey: string, navigatorName: string, state: State): ScreenFlow {
  const routeNames = stepsTo(routeKey, state).map(({ name }) => name);
  return { navigator: navigatorName, routeKey, routeNames };
}

/**
 * Removes a finished order's screens from the stack. If one of them is on top, the first one opens
 * again, empty. Does nothing while the page `routeKey` is open, unless `evenIfOpen` is set.
 */
export function removeFlow(
  { navigator: name, routeKey, routeNames }: ScreenFlow,
  { evenIfOpen }: RemoveFlowOptions = {},
) {
  const feature = navigationRef.getRootState()?.routes.find((route) => route.name === name);
  const state = feature?.state as NavigationState | undefined;
  if (!state?.key || (!evenIfOpen && state.routes.some(({ key }) => key === routeKey))) return;
  const isStep = (route: Route) => routeNames.includes(route.name);
  if (!state.routes.some(isStep)) return;

  const top = state.routes[state.routes.length - 1];
  const first = state.routes.find((route) => route.name === routeNames[0]) ?? state.routes[0];
  // Don't mount the first screen again below an open receipt: its effects would run there.
  const added = isStep(top) && isStep(first) ? [withNewKey(first)] : [];
  const action = keepRoutes(state, (route) => !isStep(route), ...added);
  navigationRef.dispatch({ ...action, target: state.key });
}
