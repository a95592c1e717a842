/** The routes of the root by their names; `src/routes.tsx` fills this, so no feature is imported. */
// biome-ignore lint/suspicious/noEmptyInterface: merged with the tables of the root
export interface RootRoutes {}

/** What a screen draws is left unsaid: to know it, the compiler would need the routes themselves. */
export type Screen = (props: never) => void;

/** What every route of a stack understands. */
export type ScreenParams = { title?: string; backgroundColor?: string; navigator?: string };

export type PropsOf<Drawn> = Drawn extends (props: infer Props) => void ? Props : never;

/** A stack's type carries the parameters of its routes; nothing stands there when the app runs. */
export type WithScreens<Screens> = { screens?: Screens };

type ScreensOf<Drawn> = Drawn extends WithScreens<infer Screens> ? Screens : unknown;

type Inside<Screens> = {
  [Name in keyof Screens]: { screen: Name } & (object extends Screens[Name]
    ? { params?: Screens[Name] }
    : { params: Screens[Name] });
}[keyof Screens];

/** A navigator opens where it begins, or at the `screen` that is named. */
export type RootParams = {
  [Name in keyof RootRoutes]:
    | (PropsOf<RootRoutes[Name]> & { screen?: undefined })
    | Inside<ScreensOf<RootRoutes[Name]>>;
};

export type NavigatorName = keyof RootRoutes;

/** The parameters of a navigator's routes, by their names. */
export type ParamsIn<Navigator extends NavigatorName> = [Navigator] extends [never]
  ? unknown
  : ScreensOf<RootRoutes[Navigator]>;

/** For tables that name where something leads: `RouteIn<'KYCNavigator'>`. */
export type RouteIn<Navigator extends NavigatorName> = keyof ParamsIn<Navigator>;

export type NavigateFunction<Routes> = <Name extends keyof Routes>(
  name: Name,
  ...params: object extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]]
) => void;
