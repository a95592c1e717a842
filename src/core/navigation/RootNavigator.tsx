import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { Colors } from '@/core/colors';
import type { AppState } from '@/core/store/store';
import { useBackStep } from '@/platform/backKey';
import { navigator } from './NavigationService';
import { defaultPreset, TransitionModal } from './presets';
import { returningRouter } from './returningRouter';

export type RootRoutes = Record<string, ComponentType>;

type Props = {
  loggedOut: RootRoutes;
  loggedIn: RootRoutes;
  /** Names of the routes that stand see-through over the screen below. */
  modals: string[];
};

const Stack = createStackNavigator();
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Colors.white } };

function goBack() {
  const possible = navigator.isReady() && navigator.canGoBack();
  if (possible) navigator.goBack();
  return possible;
}

/** One route for each feature; the login flag chooses between the two sets. */
export function RootNavigator({ loggedOut, loggedIn, modals }: Props) {
  const isLoggedIn = useSelector((state: AppState) => state.login.isLoggedIn);
  useBackStep(goBack);

  return (
    <NavigationContainer
      ref={navigator}
      theme={theme}
      navigationInChildEnabled
      onUnhandledAction={() => {}}
      documentTitle={{ formatter: () => 'Corvane' }}
    >
      <Stack.Navigator
        screenOptions={{ ...defaultPreset, headerShown: false }}
        UNSTABLE_router={returningRouter}
      >
        {Object.entries(isLoggedIn === false ? loggedOut : loggedIn).map(([name, screen]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screen}
            options={modals.includes(name) ? TransitionModal : undefined}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
