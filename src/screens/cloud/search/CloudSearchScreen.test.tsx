/*
 * Checks that the Cloud search waits until the field is left, finds by the committed text, and
 * logs a term once.
 */
import { fireEvent, screen } from "@testing-library/react-native";

import { Analytics } from "@/core/analytics/Analytics";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import CloudSearchScreen from "./CloudSearchScreen";

const platform = withBackend();

test("a Cloud is found by its whole name once the field is left", async () => {
  const logSearch = jest.spyOn(Analytics, "logSearch");
  await platform.signIn();
  renderScreen("CloudSearchScreen", CloudSearchScreen, undefined);
  const field = await screen.findByRole("searchbox");
  // The ampersand would split the query string if the term were sent unencoded.
  fireEvent.changeText(field, "Fish & Chips");
  // Typing alone must not send any Cloud request.
  expect(platform.backend.received.filter(({ route }) => route.includes("cloud"))).toEqual([]);
  fireEvent(field, "blur");
  expect(await screen.findByRole("button", { name: "Fish & Chips Corner" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Street 278 Kitchens" })).toBeNull();
  // Leaving the field again with the same text must not log the term twice; the empty search that
  // follows isn't logged either.
  fireEvent(field, "blur");
  fireEvent.changeText(field, "");
  fireEvent(field, "blur");
  expect(await screen.findByRole("button", { name: "Street 278 Kitchens" })).toBeVisible();
  expect(logSearch.mock.calls).toEqual([[{ search_term: "Fish & Chips" }]]);
});
