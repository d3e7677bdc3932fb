/*
 * Tries what a screen can do with itself while it lies in the middle of a real stack. Each test
 * starts from `renderPage`, acts through the page's own methods from outside, and then reads the
 * route names or the answer of `untilOnTop`.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";

import { useOwnScreen } from "./useOwnScreen";

const Stack = createNativeStackNavigator();
const Empty = () => null;

/** A page that has a form below, and a call above. */
function renderPage() {
  const container = createNavigationContainerRef<Record<string, undefined>>();
  // Filled at every render of the page, so the tests can call its methods without pressing
  // anything. It keeps them after the page has closed, which the last test relies on.
  const page = {} as ReturnType<typeof useOwnScreen>;
  const Page = () => {
    Object.assign(page, useOwnScreen());
    return null;
  };
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Empty} />
        <Stack.Screen name="Form" component={Empty} />
        <Stack.Screen name="Page" component={Page} />
        <Stack.Screen name="Call" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const name of ["Form", "Page", "Call"]) act(() => container.navigate(name));
  // `names` reads the state anew at each call, so it can be compared before and after an action.
  return { container, page, names: () => container.getRootState()?.routes.map(({ name }) => name) };
}

test("a screen that closes twice, or below another, takes only itself away", () => {
  const { page, names } = renderPage();
  act(() => {
    page.close();
    page.close();
  });
  expect(names()).toEqual(["Home", "Form", "Call"]);
});

test("a screen puts another in its own place, below what has opened above", () => {
  const { page, names } = renderPage();
  act(() => page.replace("HomeScreen"));
  expect(names()).toEqual(["Home", "Form", "Page", "Call"]); // There is no such screen.
  // The cast is for the types alone: this stack's names are not those of the app. The new Form
  // takes the page's place, so there are two of them now.
  act(() => page.replace("Form" as "HomeScreen"));
  expect(names()).toEqual(["Home", "Form", "Form", "Call"]);
});

test("a screen goes back to one below it, and closes what lies between", () => {
  const { container, page, names } = renderPage();
  // Home is two places below the page, so two screens close, the page and Form, while Call stays
  // on top. The params go to Home, which stays open.
  act(() => page.returnTo("Home" as "ExploreTrackingTaxiScreen", { hash: "new" }));
  expect(names()).toEqual(["Home", "Call"]);
  expect(container.getRootState()?.routes[0]?.params).toEqual({ hash: "new" });
});

test("a screen that leads further waits until it is on top", async () => {
  const { container, page } = renderPage();
  const onTop = jest.fn();
  // Not awaited, since it stays pending for as long as Call covers the page.
  void page.untilOnTop().then(onTop);
  await act(async () => {});
  expect(onTop).not.toHaveBeenCalled();
  await act(async () => container.goBack());
  expect(onTop).toHaveBeenCalledWith(true);
  // On top already, the page gets its answer without waiting for another focus event.
  await expect(page.untilOnTop()).resolves.toBe(true);
});

test("a screen that closes below another leads nowhere", async () => {
  const { page } = renderPage();
  // Asked before the closing, this wait is answered as the page unmounts. The one asked afterwards
  // is refused at once, as nothing would ever answer it.
  const onTop = page.untilOnTop();
  await act(async () => page.close());
  await expect(onTop).resolves.toBe(false);
  await expect(page.untilOnTop()).resolves.toBe(false);
});
