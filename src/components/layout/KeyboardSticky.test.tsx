/*
 * Raises and hides a pretended keyboard and reads the height of the animated spacer under the
 * footer, once with the lift enabled and once disabled. The mocked `Keyboard` keeps the current
 * listeners in a map, which also shows at the end whether they were removed.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Keyboard, type KeyboardEvent, type KeyboardEventName } from "react-native";
import { getAnimatedStyle } from "react-native-reanimated";

import { KeyboardSticky } from "./KeyboardSticky";

jest.useFakeTimers();

test.each([
  [false, 300],
  [true, 0],
])("with disabled %s, a keyboard of 300 lifts the footer by %i", (disabled, lift) => {
  const listeners = new Map<KeyboardEventName, (event: KeyboardEvent) => void>();
  jest.spyOn(Keyboard, "addListener").mockImplementation((name, listener) => {
    listeners.set(name, listener);
    return { remove: () => listeners.delete(name) } as never;
  });
  const send = (name: KeyboardEventName) =>
    act(() => {
      listeners.get(name)!({ endCoordinates: { height: 300 } } as KeyboardEvent);
      // Longer than the animation's 200 ms, so the height is read at its final value and not
      // halfway.
      jest.advanceTimersByTime(300);
    });
  const height = () =>
    getAnimatedStyle(screen.root.find(({ props }) => "jestAnimatedStyle" in props)).height;

  render(<KeyboardSticky disabled={disabled} />);
  send("keyboardWillShow");
  expect(height()).toBe(lift);
  send("keyboardWillHide");
  expect(height()).toBe(0);

  screen.unmount();
  expect(listeners.size).toBe(0);
});
