/*
 * Checks that a rating whose answer got lost, and whose lookup failed too, isn't posted a second
 * time when the person presses Submit again.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { toastStore } from "@/components/overlays/feedback";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import RatingModalScreen from "./RatingModalScreen";

const platform = withBackend();

test("a rating of which nobody could tell whether it came is found before it is sent again", async () => {
  await platform.signIn();
  renderScreen("OrderRatingModalScreen", RatingModalScreen, { order_id: "1006" });
  for (const star of await screen.findAllByRole("radio", { name: "4" })) fireEvent.press(star);
  const { inject, received } = platform.backend;
  inject("POST /customer/rating/1006", { hangUp: true });
  // The lookup fails as well until lift() is called, so the first attempt can only end in an
  // error.
  const lift = inject("GET /customer/order/history/detail/1006", { status: 500, lasts: true });
  const submit = screen.getByRole("button", { name: "Submit" });
  fireEvent.press(submit);
  await waitFor(() => expect(toastStore.get()?.type).toBe("error"), { timeout: 10_000 });
  lift();
  fireEvent.press(submit);
  expect(submit).toBeBusy();
  await waitFor(() => expect(submit).not.toBeBusy(), { timeout: 10_000 });
  // Still one: with the lookup working again, the second press finds the rating there and posts
  // nothing.
  expect(received.filter(({ route }) => route === "POST /customer/rating/1006")).toHaveLength(1);
});
