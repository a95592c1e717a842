import { CommonActions, StackRouter } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';
import { featureRouter } from './routers';
import { fromCoveredScreen } from './untypedNavigation';

// Use only the library's core, which doesn't import React Native.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

const names = { routeNames: ['Bills', 'Form'], routeParamList: {}, routeGetIdList: {} };

test.each([
  ['the form itself', undefined, 'second'],
  ['the list below it', fromCoveredScreen, 'first'],
])('opening a form again from %s', (_, source, shown) => {
  const router = StackRouter({});
  const { getStateForAction } = featureRouter(router);
  type State = ReturnType<typeof router.getInitialState>;
  const open = (state: State, biller: string, from?: string) => {
    const action = { ...CommonActions.navigate('Form', { biller }), source: from };
    return getStateForAction(state, action, names) as State;
  };
  const state = open(open(router.getInitialState(names), 'first'), 'second', source);
  expect(state.routes.map(({ params }) => (params as { biller?: string })?.biller)).toEqual([
    undefined,
    shown,
  ]);
});
