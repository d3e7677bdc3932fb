/*
 * Checks with a mocked link opener that text and plain numbers alike become a `tel:` link without
 * blanks.
 */
import { openLink } from "@/platform/openLink";

import { dial } from "./dial";

jest.mock("@/platform/openLink", () => ({ openLink: jest.fn() }));

test.each([
  ["023 218 102", "tel:023218102"],
  [85512345678, "tel:85512345678"],
])("%s is dialled, however the server writes it", async (phone, link) => {
  await dial(phone);
  expect(openLink).toHaveBeenLastCalledWith(link);
});
