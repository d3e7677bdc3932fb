/*
 * Feeds `useAppStateChange` sequences of app states through a captured listener, and compares
 * which callbacks it calls and in what order.
 */
import { renderHook } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

import { useAppStateChange } from "./useAppStateChange";

jest.useFakeTimers();

test.each<[AppStateStatus[], string[]]>([
  [
    ["background", "active"],
    ["left", "back"],
  ],
  [
    ["inactive", "background", "active"],
    ["left", "back"],
  ],
  // A payment sheet of the system only interrupts the app.
  [["inactive", "active"], ["back"]],
  [["active"], []],
])("the app becomes %j", (states, expected) => {
  const told: string[] = [];
  let change: (state: AppStateStatus) => void = () => {};
  const remove = jest.fn();
  // The first change is judged against this state, so a lone "active" is no return.
  AppState.currentState = "active";
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove };
  });
  const { unmount } = renderHook(() =>
    useAppStateChange({
      onResumeFromBackground: () => void told.push("back"),
      onAppBackground: () => void told.push("left"),
    }),
  );
  states.forEach((state) => change(state));
  expect(told).toEqual(expected);
  // The spied subscription has only `remove`, which the hook must call as it unmounts.
  unmount();
  expect(remove).toHaveBeenCalled();
});
