/*
 * Renders a rating with 12999 raters and expects that count in brackets, with its thousands set
 * apart.
 */
import { render, screen } from "@testing-library/react-native";

import { Providers } from "@/navigation/Providers";

import { Rating } from "./Rating";

test("many ratings are written as in lists", async () => {
  render(<Rating value={4.5} count={12999} />, { wrapper: Providers });
  expect(await screen.findByText("(12,999)")).toBeVisible();
});
