/*
 * Checks how a picture fits into a box, and that its drawn size is reported once.
 */
import { render, screen, waitFor } from "@testing-library/react-native";
import { Image } from "react-native";

import { ImageRatio } from "./ImageRatio";

// The tighter side decides: 50 by 20 allows scales of 0.25 and 0.2, so 0.2 gives 40 by 20.
test.each([
  [{ width: 50 }, { width: 50, height: 25 }],
  [
    { width: 50, height: 20 },
    { width: 40, height: 20 },
  ],
  [{}, { width: 200, height: 100 }],
])("a picture of 200 by 100 in %o is %o", async (box, size) => {
  jest
    .spyOn(Image, "getSize")
    .mockImplementation(((_: string, done: (w: number, h: number) => void) =>
      done(200, 100)) as never);
  const onSize = jest.fn();
  render(<ImageRatio source={{ uri: "/a.png" }} {...box} onSize={onSize} />);
  await waitFor(() => expect(onSize.mock.calls).toEqual([[size]]));
  screen.rerender(<ImageRatio source={{ uri: "" }} {...box} onSize={onSize} />);
  expect(screen.toJSON()).toBeNull();
});
