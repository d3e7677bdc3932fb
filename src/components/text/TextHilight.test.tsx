/*
 * Checks that a keyword is matched literally and in any case.
 */
import { render, screen, within } from "@testing-library/react-native";

import { TextHilight } from "./TextHilight";

test("words stand out however they are written, and only they", () => {
  // If the dot were a wildcard, "axb" would stand out too.
  const keywords = [{ keyword: "a.b", style: { color: "green" } }];
  render(<TextHilight text="axb and A.B" keywords={keywords} />);
  expect(screen.getByText("A.B")).toHaveStyle({ color: "green" });
  within(screen.getByText("axb and A.B")).getByText("axb and");
});
