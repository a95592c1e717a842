/** The root's routes by name. `src/routes.tsx` adds them, so that `src/core` imports no feature. */
// biome-ignore lint/suspicious/noEmptyInterface: merged with the tables of the root
export interface RootRoutes {}

/** Returns `void`, because the types of screens and routes would otherwise be circular. */
export type Screen = (props: never) => void;

/** Parameters that every route of a stack accepts. */
export type ScreenParams = { title?: string; backgroundColor?: string; navigator?: string };

export type PropsOf<Component> = Component extends (props: infer Props) => void ? Props : never;

/** Carries the parameters of a stack's routes in its type; `screens` does not exist at run time. */
export type WithScreens<Screens> = { screens?: Screens };

type ScreensOf<Component> = Component extends WithScreens<infer Screens> ? Screens : unknown;

type NestedRoute<Screens> = {
  [Name in keyof Screens]: { screen: Name } & (object extends Screens[Name]
    ? { params?: Screens[Name] }
    : { params: Screens[Name] });
}[keyof Screens];

/** A navigator opens at its first screen, or at the given `screen`. */
export type RootParams = {
  [Name in keyof RootRoutes]:
    | (PropsOf<RootRoutes[Name]> & { screen?: undefined })
    | NestedRoute<ScreensOf<RootRoutes[Name]>>;
};

export type NavigatorName = keyof RootRoutes;

/** The parameters of a navigator's routes, by route name. */
export type ParamsIn<Navigator extends NavigatorName> = [Navigator] extends [never]
  ? unknown
  : ScreensOf<RootRoutes[Navigator]>;

/** A route's name, for tables of links: `RouteIn<'KYCNavigator'>`. */
export type RouteIn<Navigator extends NavigatorName> = keyof ParamsIn<Navigator>;

/** The name of any navigator's route, for shared code that works in all of them. */
export type RouteName = { [Navigator in NavigatorName]: RouteIn<Navigator> }[NavigatorName];

export type RouteWithoutParams = {
  [Navigator in NavigatorName]: {
    [Name in RouteIn<Navigator>]: object extends ParamsIn<Navigator>[Name] ? Name : never;
  }[RouteIn<Navigator>];
}[NavigatorName];

export type NavigateFunction<Routes> = <Name extends keyof Routes>(
  name: Name,
  ...params: object extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]]
) => void;
