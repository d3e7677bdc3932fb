/*
 * Tests the feedback functions from the call to what the person sees. Toasts go through the shared
 * store into a rendered `FeedbackHost`; questions are caught at a mocked `Alert`, whose buttons
 * the test presses itself.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Alert } from "react-native";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { confirm, showFailure, showToast } from "./feedback";
import { FeedbackHost } from "./FeedbackHost";

jest.useFakeTimers();
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

// The calls pass translation keys, while the checks look for the English texts.
beforeEach(() => void AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" }));

test("a newer toast takes the former's place, and has its full time", () => {
  render(<FeedbackHost />);
  act(() => showToast({ text: "close", type: "success" }));
  wait(2000);
  act(() => showFailure({ response: { data: { errors: [{ phone: ["It is taken", "No"] }] } } }));
  expect(screen.queryByText("Close")).toBeNull();
  // The first toast had 1000 left, so its timer would end this one early if both shared an
  // instance; the host keys each toast by its id.
  wait(2999);
  expect(screen.getByText("It is taken")).toBeOnTheScreen();
  wait(1);
  expect(screen.queryByRole("alert")).toBeNull();

  // An error without a message falls back to a general text.
  act(() => showFailure(undefined));
  fireEvent.press(screen.getByText("Something went wrong. Please try again."));
  expect(screen.queryByRole("alert")).toBeNull();
});

test.each([
  ["the action", true],
  ["cancel", false],
  ["the backdrop", false],
])("a question is answered by %s", async (way, expected) => {
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  // Not awaited yet, since the promise settles only after one of the answers below.
  const answer = confirm({ text: "do_you_want_to_delete", action: "delete", isDestructive: true });
  const [title, text, buttons, options] = alert.mock.lastCall!;
  expect([title, text]).toEqual(["Confirmation", "Do you want to delete ?"]);
  // A press on the backdrop reaches no button and comes through `onDismiss`, which counts as a
  // refusal.
  if (way === "the backdrop") options!.onDismiss!();
  else buttons!.find((button) => button.text === (expected ? "Delete" : "Cancel"))!.onPress!();
  expect(await answer).toBe(expected);
});
