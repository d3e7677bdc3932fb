/*
 * Plays a layout and then a keyboard event to `KeyboardRoom`, through listeners caught from a
 * mocked `Keyboard`, and reads the padding that results. The layout has to come first, since the
 * overlap is measured against it.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Keyboard, type KeyboardEventListener, Text } from "react-native";

import { KeyboardRoom } from "./KeyboardRoom";

test("Android's keyboard covers nothing of the page", async () => {
  const listeners = new Map<string, KeyboardEventListener>();
  jest.spyOn(Keyboard, "addListener").mockImplementation((name, listener) => {
    listeners.set(name, listener);
    return { remove() {} } as never;
  });
  render(
    <KeyboardRoom>
      <Text>Page</Text>
    </KeyboardRoom>,
  );
  const layout = { x: 0, y: 0, width: 360, height: 740 };
  await act(async () =>
    fireEvent(screen.root, "layout", { persist() {}, nativeEvent: { layout } }),
  );
  // The page ends at 740 and the keyboard begins at 440, so 300 are covered, more than the
  // keyboard's own height of 252.
  const endCoordinates = { screenX: 0, screenY: 440, width: 360, height: 252 };
  await act(async () => listeners.get("keyboardDidShow")!({ endCoordinates } as never));
  expect(screen.root).toHaveStyle({ paddingBottom: 300 });
});
