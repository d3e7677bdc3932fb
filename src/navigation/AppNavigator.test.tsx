/*
 * Drives the navigator through the store and `navigate`, then reads the open routes back from
 * `navigationRef`. With the screens mocked, only the choice and order of routes is tested.
 */
import { act, render } from "@testing-library/react-native";

import { navigate, navigationRef } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { APP_LOCALE_CHANGED, setLoadingState } from "@/core/store/application";
import { USER_INFO, USER_LOGOUT } from "@/core/store/user";

import { AppNavigator } from "./AppNavigator";
import * as features from "./features";
import { Providers } from "./Providers";

// Each route gets a component that draws nothing, so no screen's own needs get in the way.
jest.mock("./toComponent", () => ({ toComponent: () => () => null }));

/**
 * Names from the root navigator only: a tab inside `HomeScreen` does not show up here.
 */
const openRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

async function start() {
  // `AppNavigator` draws nothing without a locale, so this comes before the render.
  dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  render(
    <Providers>
      <AppNavigator />
    </Providers>,
  );
  await act(async () => {}); // The stored theme is read first.
}

test("signing in and out closes all that was open", async () => {
  await start();
  expect(openRoutes()).toEqual(["StartScreen"]);

  act(() => void dispatch(setLoadingState(false)));
  act(() => navigate("AuthLoginScreen"));
  act(() => navigate("ConfirmPhoneOTPScreen"));
  expect(openRoutes()).toEqual(["AuthHomeScreen", "AuthLoginScreen", "ConfirmPhoneOTPScreen"]);

  // Nothing navigates here: the user in the store is enough to replace the three open routes with
  // `HomeScreen`.
  act(() => void dispatch({ type: USER_INFO, payload: { id: 1 } }));
  expect(openRoutes()).toEqual(["HomeScreen"]);

  // Puts a screen above the home screen, so that signing out has something to close.
  act(() => navigate("StoreFilterModalScreen"));
  act(() => void dispatch({ type: USER_LOGOUT }));
  expect(openRoutes()).toEqual(["StartScreen"]);
});

test("a tab opens by its name from any screen, and a guest's request for it does nothing", async () => {
  act(() => void dispatch(setLoadingState(false)));
  await start();
  act(() => navigate("InboxScreen"));
  expect(openRoutes()).toEqual(["AuthHomeScreen"]);

  act(() => void dispatch({ type: USER_INFO, payload: { id: 1 } }));
  act(() => navigate("WalletsScreen"));
  act(() => navigate("OrdersMainScreen", { initialTabKey: "ticket" }));
  // Two tabs asked for in turn leave a single `HomeScreen`, whose params name the latest tab and
  // carry that tab's own params.
  expect(navigationRef.getRootState()?.routes).toMatchObject([
    {
      name: "HomeScreen",
      params: { screen: "OrdersMainScreen", params: { initialTabKey: "ticket" } },
    },
  ]);
});

test("no two features have a route of the same name", () => {
  // The keys of a feature are its route names. A name that occurs twice would make the set shorter
  // than the list.
  const names = Object.values(features).flatMap((routes) => Object.keys(routes));
  expect(names).toEqual([...new Set(names)]);
});
