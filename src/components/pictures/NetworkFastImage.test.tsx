/*
 * Checks which addresses reach the drawn pictures, and what a failed load changes: the smaller
 * copy goes, or a fallback steps in.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { PixelRatio, Text } from "react-native";

import { FallbackImage } from "./FallbackImage";
import { Images } from "./Images";
import { NetworkFastImage } from "./NetworkFastImage";

test("a picture is asked for in device pixels, with a smaller one in its place meanwhile", () => {
  // A ratio that isn't whole shows the rounding: 50 becomes 131.25 and then 131, 20 becomes 52.5
  // and then 53, and 10 becomes 26.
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

  // The second one is the picture itself. A failure ends the loading too, so the smaller copy
  // doesn't stay for good.
  fireEvent(screen.getAllByTestId("picture")[1]!, "error", { nativeEvent: {} });
  expect(addresses()).toEqual(["/a.png?w=131&h=53&q=80"]);

  screen.rerender(<NetworkFastImage testID="picture" source={Images.LOGO} />);
  expect(JSON.stringify(screen.getByTestId("picture").props.source)).not.toContain("w=");
});

test("a row whose picture was missing shows that of the entry it is reused for", () => {
  const toRow = (uri: string | null) => (
    <FallbackImage testID="picture" source={{ uri }} fallback={<Text>Nobody</Text>} />
  );
  render(toRow("/gone.png"));
  fireEvent(screen.getByTestId("picture"), "error", { nativeEvent: {} });
  screen.getByText("Nobody");
  // Only the address that failed is remembered, so another one gets its own try without a reset.
  screen.rerender(toRow("/here.png"));
  expect(screen.getByTestId("picture").props.source).toMatchObject([{ uri: "/here.png" }]);
  screen.rerender(toRow(null));
  screen.getByText("Nobody");
});
