import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentType, createElement } from 'react';
import { useSelector } from 'react-redux';
import { Colors } from '@/core/colors';
import type { AppState } from '@/core/store/store';
import { useBackHandler, useBrowserBack } from '@/platform/backHandler';
import { runBackAction } from './goingBack';
import { uniqueRoutesRouter } from './routers';
import type { Screen } from './routeTypes';
import { defaultScreenOptions, TransitionModal } from './screenOptions';
import { navigationRef, reportUnhandledRoute } from './untypedNavigation';

type Props = {
  loggedOut: Record<string, Screen>;
  loggedIn: Record<string, Screen>;
  /** Names of the routes that are transparent, with the previous screen visible below. */
  modals: string[];
};

const Stack = createStackNavigator();
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Colors.white } };

function goBack() {
  const possible = navigationRef.isReady() && navigationRef.canGoBack();
  if (possible) runBackAction(navigationRef.goBack);
  return possible;
}

export function RootNavigator({ loggedOut, loggedIn, modals }: Props) {
  const isLoggedIn = useSelector((state: AppState) => state.login.isLoggedIn);
  // Handles the phone's back button before the navigation library does.
  useBackHandler(goBack);
  useBrowserBack();

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      navigationInChildEnabled
      onUnhandledAction={({ type, payload = {} }) =>
        reportUnhandledRoute('name' in payload ? `${type} ${payload.name}` : type)
      }
      documentTitle={{ formatter: () => 'Corvane' }}
    >
      <Stack.Navigator
        screenOptions={{ ...defaultScreenOptions, headerShown: false }}
        UNSTABLE_router={uniqueRoutesRouter}
      >
        {Object.entries(isLoggedIn === false ? loggedOut : loggedIn).map(([name, screen]) => (
          <Stack.Screen
            key={name}
            name={name}
            options={modals.includes(name) ? TransitionModal : undefined}
          >
            {({ route }) => createElement(screen as ComponentType, route.params)}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
