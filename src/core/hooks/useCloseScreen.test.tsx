/*
 * Closes a page from within a real native stack while another screen covers it, and checks which
 * routes remain.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";

import { useCloseScreen } from "./useCloseScreen";

const Stack = createNativeStackNavigator();
const Empty = () => null;

test("a screen that closes twice, or below another, takes only itself away", () => {
  const container = createNavigationContainerRef<Record<string, undefined>>();
  const Page = () => {
    const close = useCloseScreen();
    // Both calls fall into one press. The second finds the page's route already gone and must not
    // close a neighbour in its stead.
    const closeTwice = () => {
      close();
      close();
    };
    return <Text onPress={closeTwice}>Done</Text>;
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
  // One `act` for each step lets every screen settle before the next, so the stack becomes Home,
  // Form, Page, Call.
  for (const name of ["Form", "Page", "Call"]) act(() => container.navigate(name));
  // Call covers the page, and queries skip hidden elements unless told otherwise.
  fireEvent.press(screen.getByText("Done", { includeHiddenElements: true }));
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual([
    "Home",
    "Form",
    "Call",
  ]);
});
