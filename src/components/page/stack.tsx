import { useRoute } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentType, createElement, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { featureRouter } from '@/core/navigation/returningRouter';
import type { PropsOf, Screen, ScreenParams, WithScreens } from '@/core/navigation/routeTypes';
import { defaultScreenOptions } from '@/core/navigation/screenOptions';
import { reportUnhandledRoute, useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { IconButton } from '../basics/IconButton';

type Header =
  /** In the primary colour, unless the route's parameters set another. */
  | 'yellow'
  | 'white'
  /** White, with an add icon that opens the route named by the parameter `navigator`. */
  | 'add'
  | 'none';

type StackRoute = {
  name: string;
  title?: string;
  header?: Header;
  /** Props that the screen gets from here, so that callers may omit them. */
  params?: object;
  /** Receives the route's parameters as props. */
  screen: Screen;
  /**
   * A menu or list to which the end of a payment leads back; the screens above it are removed with
   * the paid order.
   */
  hub?: true;
  /** Floats over the screen, as `ChatFloat` does. */
  overlay?: ComponentType;
  /** At the right end of the header. */
  headerRight?: ComponentType;
};

function options(
  header: Header,
  params: ScreenParams,
  Corner?: ComponentType,
): StackNavigationOptions {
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
    headerRight: header === 'add' ? AddIcon : Corner && (() => <Corner />),
  };
}

function BackIcon() {
  const { goBack } = useUntypedNavigation();
  return <HeaderIcon icon="keyboard-backspace" label="Back" onPress={goBack} />;
}

function AddIcon() {
  const { navigate } = useUntypedNavigation();
  const { navigator }: ScreenParams = useRoute().params ?? {};
  return navigator && <HeaderIcon icon="add" label="Add" onPress={() => navigate(navigator)} />;
}

type IconProps = { icon: PictureName; label: string; onPress: () => void };

const HeaderIcon = (props: IconProps) => (
  <View style={styles.icon}>
    <IconButton {...props} size={28} tint={Colors.black} />
  </View>
);

const Stack = createStackNavigator<Record<string, (ScreenParams & { hub?: true }) | undefined>>();

function FeatureStack({ routes }: { routes: readonly StackRoute[] }) {
  const { name: navigator, params: asked = {} } = useRoute();
  // For an unknown name, React Navigation would silently open the first screen.
  const unknown =
    'screen' in asked && routes.every(({ name }) => name !== asked.screen) && asked.screen;
  useEffect(() => {
    if (unknown) reportUnhandledRoute(`${navigator}/${unknown}`);
  }, [navigator, unknown]);

  return (
    <Stack.Navigator screenOptions={defaultScreenOptions} UNSTABLE_router={featureRouter}>
      {routes.map(
        ({ name, title, header = 'yellow', hub, params, screen, overlay: Over, headerRight }) => (
          <Stack.Screen
            key={name}
            name={name}
            initialParams={{ title, hub, ...params }}
            options={({ route }) => options(header, route.params ?? {}, headerRight)}
          >
            {({ route }) => (
              <>
                {createElement(screen as ComponentType<ScreenParams>, route.params)}
                {Over ? <Over /> : null}
              </>
            )}
          </Stack.Screen>
        ),
      )}
    </Stack.Navigator>
  );
}

type Given<Row> = Row extends { params: infer Params } ? keyof Params : never;

type ParamsOf<Row extends StackRoute, Props = PropsOf<Row['screen']>> = Props extends unknown
  ? Omit<Props, Given<Row>> & Partial<Props> & ScreenParams
  : never;

type KeysOf<Union> = Union extends unknown ? keyof Union : never;

/** What `params` would hand to a screen that takes no such prop. */
type Unknown<Params, Props> = Exclude<keyof Params, KeysOf<Props | ScreenParams>>;

/** The names of the routes with an option that doesn't exist, or with `params` that their screens can't take. */
type Misfits<Row extends StackRoute> = Row extends unknown
  ? [Exclude<keyof Row, keyof StackRoute>] extends [never]
    ? Row extends { params: infer Params extends object }
      ? Params extends Partial<PropsOf<Row['screen']>> & ScreenParams
        ? [Unknown<Params, PropsOf<Row['screen']>>] extends [never]
          ? never
          : Row['name']
        : Row['name']
      : never
    : Row['name']
  : never;

/** Defines a feature's screens. The first one is shown when the feature opens. */
export const defineStack =
  <const Rows extends readonly StackRoute[]>(
    routes: Rows,
    ..._: [Misfits<Rows[number]>] extends [never] ? [] : [routeDoesNotFit: Misfits<Rows[number]>]
  ): (() => ReactNode) & WithScreens<{ [Row in Rows[number] as Row['name']]: ParamsOf<Row> }> =>
  () => <FeatureStack routes={routes} />;

const styles = StyleSheet.create({
  title: { fontFamily: 'Poppins-Medium', fontSize: 18, color: Colors.text11 },
  icon: { marginHorizontal: 10 },
});
