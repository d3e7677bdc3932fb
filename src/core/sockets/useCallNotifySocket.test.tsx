/*
 * Mounts the hook on a home screen inside a real navigator and sends it frames from a simulated
 * notification server. It covers the way from socket to call screen: reconnecting, telling calls
 * from other frames, the route's parameters, and closing the socket on unmount.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";

import { withBackend } from "../../../jest/withBackend";
import { useCallNotifySocket } from "./useCallNotifySocket";

const platform = withBackend();
const Stack = createNativeStackNavigator();

function HomeScreen() {
  useCallNotifySocket("7");
  return null;
}

test("a driver's call opens the call screen once, also after the connection broke", async () => {
  const { notifications } = platform.backend;
  await platform.signIn();
  const { unmount } = render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="HomeScreen" component={HomeScreen} />
        <Stack.Screen name="CallScreen" component={() => null} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const listener = () => [...notifications.members("7")][0];
  await waitFor(() => expect(listener()).toBeDefined());
  const first = listener();
  notifications.drop("7");
  // Right after the drop there may be no listener, which also differs from `first`, hence the
  // check that one exists. The first reconnection waits 2000 * 0 = 0 ms.
  await waitFor(() => expect(listener() && listener() !== first).toBe(true));

  const caller = { id: "3", name: "Vuthy", type: "driver", phone: "011 683 927" };
  const call = (message: object) => notifications.send("7", { message });
  call({ action: "incomming_call", order_no: "1" }); // From nobody.
  call({ action: "TaxiEndTrip", caller });
  // The first call with both the right action and a caller, so this one opens the screen. Order
  // 121 then finds it open and is ignored.
  call({ action: "incomming_call", order_no: "120", caller });
  call({ action: "incomming_call", order_no: "121", caller });

  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("CallScreen"));
  // The order number "120" and the caller's id "3" arrive as text and become numbers on the way.
  expect(navigationRef.getRootState()?.routes[1]?.params).toEqual({
    order_no: 120,
    action: "incomming_call",
    callerName: "Vuthy",
    driver_info: { ...caller, id: 3 },
    driver_phone: caller.phone,
    is_incoming_call: true,
  });
  unmount();
  await waitFor(() => expect(notifications.members("7").size).toBe(0));
});
