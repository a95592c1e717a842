import { useRoute } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { useNavigator, useParams } from '@/core/navigation/hooks';
import { defaultPreset } from '@/core/navigation/presets';
import { returningRouter } from '@/core/navigation/returningRouter';
import { everyService } from '@/core/serviceCatalogue';
import { IconPress } from '../basics/IconPress';
import { SoonPage } from './SoonPage';

type Header =
  /** On the primary colour, unless the route's parameters name another. */
  | 'yellow'
  | 'white'
  /** White, with an add icon that opens the route named by the parameter `navigator`. */
  | 'add'
  | 'none';

export type StackRoute = {
  name: string;
  title?: string;
  header?: Header;
  params?: Record<string, unknown>;
  screen: ComponentType;
  /** Floats over the screen, as `ChatFloat` does. */
  over?: ComponentType;
};

type ScreenParams = { title: string; backgroundColor: string; navigator: string };

function options(header: Header, params: Partial<ScreenParams>): StackNavigationOptions {
  if (header === 'none') return { headerShown: false };
  const background = header === 'yellow' ? Colors.colorPrimary : Colors.white;
  return {
    headerShown: true,
    title: params.title ?? '',
    headerTitleAlign: 'center',
    headerTitleStyle: styles.title,
    headerTintColor: Colors.text11,
    headerStyle: { backgroundColor: params.backgroundColor ?? background },
    headerShadowVisible: false,
    headerLeft: BackIcon,
    headerRight: header === 'add' ? AddIcon : undefined,
  };
}

function BackIcon() {
  const { goBack } = useNavigator();
  return <HeaderIcon icon="keyboard-backspace" label="Back" onPress={goBack} />;
}

function AddIcon() {
  const { navigate } = useNavigator();
  const { navigator } = useParams<ScreenParams>();
  return navigator && <HeaderIcon icon="add" label="Add" onPress={() => navigate(navigator)} />;
}

type IconProps = { icon: string; label: string; onPress: () => void };

const HeaderIcon = (props: IconProps) => (
  <View style={styles.icon}>
    <IconPress {...props} size={28} tint={Colors.black} />
  </View>
);

const Stack = createStackNavigator<Record<string, Partial<ScreenParams> | undefined>>();

/** Screens to which a menu leads although the stack does not have them yet. */
function missingRoutes(navigator: string, routes: StackRoute[]): StackRoute[] {
  const names = new Set(routes.map(({ name }) => name));
  return everyService.flatMap((service) => {
    const { name: title, screen: name } = service;
    if (service.navigator !== navigator || !name || names.has(name)) return [];
    names.add(name);
    return { name, title, screen: SoonPage };
  });
}

function FeatureStack({ routes }: { routes: StackRoute[] }) {
  const navigator = useRoute().name;
  return (
    <Stack.Navigator screenOptions={defaultPreset} UNSTABLE_router={returningRouter}>
      {[...routes, ...missingRoutes(navigator, routes)].map(
        ({ name, title, header = 'yellow', params, screen, over: Over }) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screen}
            initialParams={{ title, ...params }}
            options={({ route }) => options(header, route.params ?? {})}
            layout={({ children }) => (
              <>
                {children}
                {Over ? <Over /> : null}
              </>
            )}
          />
        ),
      )}
    </Stack.Navigator>
  );
}

/** A feature's screens as a table; the first one is where it opens. */
export const defineStack =
  (routes: StackRoute[]): ComponentType =>
  () => <FeatureStack routes={routes} />;

const styles = StyleSheet.create({
  title: { fontFamily: 'Poppins-Medium', fontSize: 18, color: Colors.text11 },
  icon: { marginHorizontal: 10 },
});
