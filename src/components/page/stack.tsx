import { useRoute } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentType, createElement, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { runBackAction } from '@/core/navigation/goingBack';
import { featureRouter } from '@/core/navigation/routers';
import type { PropsOf, Screen, ScreenParams, WithScreens } from '@/core/navigation/routeTypes';
import { defaultScreenOptions } from '@/core/navigation/screenOptions';
import { reportUnhandledRoute, useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { IconButton } from '../basics/IconButton';
import { Txt } from '../basics/Txt';

/** A route's parameter `backgroundColor` replaces the header's colour. */
type Header =
  | 'yellow'
  | 'white'
  /** A white header, with an add icon that opens the route named by the parameter `navigator`. */
  | 'add'
  | 'none';

type StackRoute = {
  name: string;
  title?: string;
  header?: Header;
  /** Default values for props of the screen. Callers may omit or replace them. */
  params?: object;
  /** Receives the route's parameters as props. */
  screen: Screen;
  /**
   * A menu or list where orders start. After a payment, the order's screens above it are removed,
   * and it stays.
   */
  hub?: true;
  /** Shown on top of the screen, such as the "Chats" button. */
  overlay?: ComponentType;
  headerRight?: ComponentType;
};

function options(
  header: Header,
  params: ScreenParams,
  HeaderRight?: ComponentType,
): StackNavigationOptions {
  if (header === 'none') return { headerShown: false };
  const background = header === 'yellow' ? Colors.colorPrimary : Colors.white;
  return {
    headerShown: true,
    title: params.title ?? '',
    headerTitle: Title,
    headerTitleAlign: 'center',
    headerTitleContainerStyle: styles.title,
    headerLeftContainerStyle: styles.side,
    headerRightContainerStyle: styles.side,
    headerTintColor: Colors.text11,
    headerStyle: { backgroundColor: params.backgroundColor ?? background },
    headerShadowVisible: false,
    headerLeft: BackIcon,
    headerRight:
      header === 'add' ? AddIcon : HeaderRight && (() => <HeaderRightArea content={HeaderRight} />),
  };
}

/**
 * Android shrinks a long title to fit between the icons. A very long one, such as a product's name,
 * would become unreadable, so it is cut. Browsers can't shrink text, so they cut every long title.
 */
const Title = ({ children }: { children: string }) => (
  <Txt
    role="heading"
    aria-level={1}
    size="heading"
    weight="medium"
    numberOfLines={1}
    adjustsFontSizeToFit={children.length <= 30}
  >
    {children}
  </Txt>
);

function BackIcon() {
  const { goBack } = useUntypedNavigation();
  return (
    <HeaderIcon icon="keyboard-backspace" label="Back" onPress={() => runBackAction(goBack)} />
  );
}

function AddIcon() {
  const { navigate } = useUntypedNavigation();
  const { navigator }: ScreenParams = useRoute().params ?? {};
  return navigator && <HeaderIcon icon="add" label="Add" onPress={() => navigate(navigator)} />;
}

/** Reports its width, so that the title only moves off-centre if they would overlap. */
function HeaderRightArea({ content: Content }: { content: ComponentType }) {
  const { setOptions } = useUntypedNavigation();
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) =>
        setOptions({ headerRightContainerStyle: [styles.side, { minWidth: layout.width }] })
      }
      style={styles.rightEnd}
    >
      <Content />
    </View>
  );
}

type IconProps = { icon: PictureName; label: string; onPress: () => void };

const HeaderIcon = (props: IconProps) => (
  <View style={styles.icon}>
    <IconButton {...props} size={28} tint={Colors.black} />
  </View>
);

const Stack = createStackNavigator<Record<string, (ScreenParams & { hub?: true }) | undefined>>();

function FeatureStack({ routes }: { routes: readonly StackRoute[] }) {
  const { name: navigator, params: routeParams = {} } = useRoute();
  // Check the route names, because React Navigation would silently open the first screen for an
  // unknown one.
  const unknownScreen =
    'screen' in routeParams &&
    routes.every(({ name }) => name !== routeParams.screen) &&
    routeParams.screen;
  useEffect(() => {
    if (unknownScreen) reportUnhandledRoute(`${navigator}/${unknownScreen}`);
  }, [navigator, unknownScreen]);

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

type KeysOf<Union> = Union extends unknown ? keyof Union : never;

type FixedParams<Route> = Route extends { params: infer Params } ? Params : never;

type ParamsOf<Route extends StackRoute, Props = PropsOf<Route['screen']>> = Props extends unknown
  ? Omit<Props, KeysOf<FixedParams<Route>>> & Partial<Props> & ScreenParams
  : never;

type UnknownOptions<Route> = Exclude<keyof Route, keyof StackRoute>;

type UnknownParams<Route extends StackRoute> = Exclude<
  KeysOf<FixedParams<Route>>,
  KeysOf<PropsOf<Route['screen']> | ScreenParams>
>;

/**
 * The names of routes with a misspelt option, or with `params` that don't match their screen's
 * props.
 */
type InvalidRoutes<Route extends StackRoute> = Route extends unknown
  ? [UnknownOptions<Route> | UnknownParams<Route>] extends [never]
    ? [FixedParams<Route>] extends [Partial<PropsOf<Route['screen']>> & ScreenParams]
      ? never
      : Route['name']
    : Route['name']
  : never;

/** `navigate` to a stack opens its first screen, unless the call names another `screen`. */
export const defineStack =
  <const Routes extends readonly StackRoute[]>(
    routes: Routes,
    ..._: [InvalidRoutes<Routes[number]>] extends [never]
      ? []
      : [invalidRoute: InvalidRoutes<Routes[number]>]
  ): (() => ReactNode) &
    WithScreens<{ [Route in Routes[number] as Route['name']]: ParamsOf<Route> }> =>
  () => <FeatureStack routes={routes} />;

const styles = StyleSheet.create({
  title: { flexShrink: 1, maxWidth: '100%', marginHorizontal: 0 },
  /** Room for the back arrow, and as much on the other side to keep the title centred. */
  side: { flexBasis: 50 },
  rightEnd: { paddingLeft: 8 },
  icon: { marginHorizontal: 10 },
});
