/*
 * Mounts a real stack of four empty screens and follows, through the root state, how `openAbove`
 * adds, reuses and moves routes. The steps build on each other, as one stack lasts for the whole
 * test.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";

import { navigate, navigationRef, openAbove } from "./navigation";

const Stack = createNativeStackNavigator();
const names = ["HomeScreen", "OrderTrackingScreen", "StoreCheckoutScreen", "ChatSupportScreen"];
/**
 * Leaves out the first route, the home screen that lies under everything.
 */
const open = () => navigationRef.getRootState()?.routes.slice(1) ?? [];

test("what a banner opens lies above the rest, once, and leads home only from the tabs", () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen key={name} name={name} component={() => null} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const order = { orderId: 7, backToHome: true };
  act(() => openAbove("OrderTrackingScreen", order));
  expect(open()).toMatchObject([{ params: order }]);
  // The order's id is now text, yet "7" and 7 mean the same order, so no second route appears.
  act(() => openAbove("OrderTrackingScreen", { ...order, orderId: "7", orderNo: "A7" }));
  expect(open()).toHaveLength(1);

  act(() => navigate("StoreCheckoutScreen"));
  act(() => openAbove("OrderTrackingScreen", { orderId: 8, backToHome: true }));
  act(() => openAbove("ChatSupportScreen"));
  const [first, ...others] = open();
  // Order 7 lies at the bottom and moves to the top. It keeps the `orderNo` it got earlier but
  // loses `backToHome`, since other screens now lie beneath it.
  act(() => openAbove("OrderTrackingScreen", order));
  expect(open().map(({ name, params }) => [name, params])).toEqual([
    ["StoreCheckoutScreen", undefined],
    ["OrderTrackingScreen", { orderId: 8 }],
    ["ChatSupportScreen", undefined],
    ["OrderTrackingScreen", { orderId: 7, orderNo: "A7" }],
  ]);
  // Equal keys show that the route itself was moved, not closed and opened anew.
  expect(open().map(({ key }) => key)).toEqual([...others, first].map((route) => route?.key));
});
