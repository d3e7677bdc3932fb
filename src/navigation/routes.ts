/*
 * Joins the shell's routes and those of all features into one table, and tells which names are
 * tabs and which belong to a group. The table and the ordered list of names are built once, when
 * the module loads; `isTab` and `namesOf` only look things up in them. A route that names no
 * groups counts as "signedIn".
 */
import type { Agreement } from "@/core/api/SettingsApi";
import type { AllParams, Route, RouteGroup, Routes, TabName } from "@/core/navigation";

import * as features from "./features";

interface ShellParams {
  /** Opens on the given tab, or stays on the one that was open. */
  HomeScreen:
    | { [Name in TabName]: { screen: Name; params?: AllParams[Name] } }[TabName]
    | undefined;
  ConsentTermsScreen: { data: Agreement; utm_source?: string };
}

/**
 * Interfaces of the same name merge, so this adds the shell's params to the global list without
 * replacing what others declare there.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends ShellParams {}
  }
}

const shell: Routes<ShellParams> = {
  HomeScreen: {
    // The import sits in a function, so the screen's code is loaded when that is called and not
    // with this table.
    screen: () => import("./MainTabs"),
    isWide: true,
    options: { headerShown: false, animation: "fade" },
  },
  ConsentTermsScreen: {
    screen: () => import("./consent/ConsentTermsScreen"),
    isWide: true,
    groups: ["modal"],
    options: {
      presentation: "transparentModal",
      animation: "fade",
      gestureDirection: "vertical",
      fullScreenGestureEnabled: true,
      contentStyle: { backgroundColor: "transparent", opacity: 0.99 },
    },
  },
};

/**
 * If two sources use the same name, the later one wins: a feature would replace a shell route.
 */
export const routes: Record<keyof AllParams, Route<object>> = Object.assign(
  {},
  shell,
  ...Object.values(features),
);

/**
 * `satisfies` makes a missing or surplus tab a compile error, so this object can't drift away from
 * `TabName`.
 */
const tabs = {
  HomeTabScreen: true,
  GlobalSearchScreen: true,
  OrdersMainScreen: true,
  InboxScreen: true,
  MyAccountScreen: true,
} satisfies Record<TabName, true>;

/** Of a group's routes, the first opens with the group. */
const first: (keyof AllParams)[] = ["AuthHomeScreen", "HomeScreen"];
/**
 * A set keeps the place where a name first came in, so these two stay in front and aren't
 * repeated.
 */
const names = [...new Set([...first, ...(Object.keys(routes) as (keyof AllParams)[])])];

/**
 * `hasOwn` ignores what objects inherit: "toString" is no tab, though `in` would find it.
 */
export const isTab = (name: string): name is TabName => Object.hasOwn(tabs, name);

export const namesOf = (group: RouteGroup) =>
  names.filter((name) => !isTab(name) && (routes[name].groups ?? ["signedIn"]).includes(group));
