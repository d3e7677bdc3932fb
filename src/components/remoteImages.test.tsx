/*
 * Checks how the addresses of remote pictures are built, how NetworkFastImage asks for a picture
 * and its placeholder, and how ImageRatio works out a size. The pixel ratio and Image.getSize are
 * mocked, so the expected numbers depend on neither the device nor a network.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Image, PixelRatio } from "react-native";

import AppConfig from "@/core/AppConfig";

import { ImageRatio } from "./ImageRatio";
import { Images } from "./Images";
import { ImageUrlBuilder } from "./ImageUrlBuilder";
import { NetworkFastImage } from "./NetworkFastImage";

test("addresses hold what is asked for, and nothing that is 0 or absent", () => {
  const { build, isDefaultImage } = ImageUrlBuilder;
  expect(build("/a.png", { w: 150, h: undefined, q: 80, blur: 0 })).toBe("/a.png?w=150&q=80");
  expect(build("/a.png")).toBe("/a.png?");
  expect(build("/a.png?v=2", { w: 150 })).toBe("/a.png?v=2?w=150");
  const none = `${AppConfig.fileServerUrl}/upload/default/default_image.png`;
  // Only the exact address counts as the default picture: the same one with a query does not, nor
  // does null.
  expect([none, `${none}?w=50`, null].map(isDefaultImage)).toEqual([true, false, false]);
});

test("a picture is asked for in device pixels, with a smaller one in its place meanwhile", () => {
  // At this ratio the widths 10 and 50 become 26.25 and 131.25, rounded to 26 and 131, and the
  // height 20 becomes 52.5, rounded to 53. The quality is not scaled.
  jest.spyOn(PixelRatio, "get").mockReturnValue(2.625);
  const source = { uri: "/a.png", width: 50, height: 20, quality: 80 };
  render(
    <NetworkFastImage
      testID="picture"
      source={source}
      loadingSource={{ uri: "/a.png", width: 10 }}
    />,
  );
  const addresses = () =>
    screen.getAllByTestId("picture").map(({ props }) => props.source[0].uri as string);
  expect(addresses()).toEqual(["/a.png?w=26", "/a.png?w=131&h=53&q=80"]);

  // The second picture is the one asked for. When it fails, the placeholder goes and it stays.
  fireEvent(screen.getAllByTestId("picture")[1]!, "error", { nativeEvent: {} });
  expect(addresses()).toEqual(["/a.png?w=131&h=53&q=80"]);

  screen.rerender(<NetworkFastImage testID="picture" source={Images.LOGO} />);
  expect(JSON.stringify(screen.getByTestId("picture").props.source)).not.toContain("w=");
});

// A width alone sets the height by the ratio of 2 to 1. With both given they are limits, so a
// height of 20 narrows the width to 40. With neither, the picture keeps its own size.
test.each([
  [{ width: 50 }, { width: 50, height: 25 }],
  [
    { width: 50, height: 20 },
    { width: 40, height: 20 },
  ],
  [{}, { width: 200, height: 100 }],
])("a picture of 200 by 100 in %o is %o", (box, size) => {
  jest
    .spyOn(Image, "getSize")
    .mockImplementation(((_: string, done: (w: number, h: number) => void) =>
      done(200, 100)) as never);
  const onSize = jest.fn();
  render(<ImageRatio source={{ uri: "/a.png" }} {...box} onSize={onSize} />);
  expect(onSize.mock.calls).toEqual([[size]]);
  screen.rerender(<ImageRatio source={{ uri: "" }} {...box} onSize={onSize} />);
  expect(screen.toJSON()).toBeNull();
});
