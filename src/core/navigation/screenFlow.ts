import type { NavigationState } from '@react-navigation/native';
import { keepRoutes } from './keepRoutes';
import { navigationRef } from './untypedNavigation';

type State = Pick<NavigationState, 'key' | 'routes'>;
type Route = State['routes'][number];

/** The steps that lead to a page in a feature's stack, from the last hub on. */
export type ScreenFlow = { navigator: string; routeKey: string; routeNames: string[] };

/** `evenIfOpen`: also while the page that the flow leads to is still in its stack. */
export type RemoveFlowOptions = { evenIfOpen?: boolean };

const isHub = ({ params }: Route) => Boolean((params as { hub?: boolean })?.hub);

/** Without the steps above the last hub; a stack without a hub is nothing but steps. */
export const downToHub = <Any extends { params?: object }>(routes: Any[]) =>
  routes.slice(0, routes.map((route) => isHub(route as never)).lastIndexOf(true) + 1);

/** Another key makes another screen, with nothing typed or chosen in it. */
export const withNewKey = <Any extends { key: string }>(route: Any): Any => ({
  ...route,
  key: `${route.key}+`,
});

/** The routes from the last hub to this one, which is the last of them. */
export function stepsTo(routeKey: string, { routes }: Pick<State, 'routes'>) {
  const opened = routes.slice(0, routes.findIndex(({ key }) => key === routeKey) + 1);
  return opened.slice(downToHub(opened).length);
}

export function flowTo(routeKey: string, navigatorName: string, state: State): ScreenFlow {
  const routeNames = stepsTo(routeKey, state).map(({ name }) => name);
  return { navigator: navigatorName, routeKey, routeNames };
}

/**
 * Takes a road back wherever it stands by now; its first screen begins anew. While the page that it
 * leads to is still there, it does so `evenIfOpen` or not at all.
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
  // Below an open receipt nothing may begin anew: it would run its first effects there.
  const added = isStep(top) && isStep(first) ? [withNewKey(first)] : [];
  const action = keepRoutes(state, (route) => !isStep(route), ...added);
  navigationRef.dispatch({ ...action, target: state.key });
}
