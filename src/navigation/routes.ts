import type { AllParams, Route, RouteGroup, Routes, TabName } from "@/core/navigation";

import * as features from "./features";

export type StackName = Exclude<keyof AllParams, TabName>;

const home: Routes<Pick<AllParams, "HomeScreen">> = {
  HomeScreen: {
    screen: () => import("./MainTabs"),
    options: { headerShown: false, animation: "fade" },
  },
};

/** Every route. Of a group's routes, the first opens with the group. */
export const routes: Record<keyof AllParams, Route<object>> = Object.assign(
  {},
  home,
  ...Object.values(features),
);

const tabs = {
  HomeTabScreen: true,
  GlobalSearchScreen: true,
  OrdersMainScreen: true,
  InboxScreen: true,
  MyAccountScreen: true,
} satisfies Record<TabName, true>;

const names = Object.keys(routes) as (keyof AllParams)[];

export const isTab = (name: string): name is TabName => Object.hasOwn(tabs, name);

export const namesOf = (group: RouteGroup) =>
  names.filter(
    (name): name is StackName =>
      !isTab(name) && (routes[name].groups ?? ["signedIn"]).includes(group),
  );

/** The routes that show `NotBuiltYet`. */
export const unbuilt = names.filter((name) => !routes[name].screen);
