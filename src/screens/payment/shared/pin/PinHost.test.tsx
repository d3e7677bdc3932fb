/*
 * Checks the PIN prompt from the request to the answer, with the app's providers rendered over a
 * test backend. Only the reading of the kept PIN is mocked. Each test opens the prompt through
 * `ask`, then acts as the person or the store would. What matters is what the asker gets: an
 * accepted PIN, or `undefined`.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";

import { queryClient } from "@/core/queryClient";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { AppStore } from "@/core/store/index";
import { USER_LOGOUT } from "@/core/store/user";
import { Providers } from "@/navigation/Providers";

import payments from "../../../../../backend/payments/payments";
import { withBackend } from "../../../../../jest/withBackend";
import { askForPin } from "./askForPin";
import { pinIsSetQuery } from "./usePaymentPinIsSetApi";

/**
 * Jest lifts `jest.mock` above this line and lets its factory use outer variables only if their
 * names begin with "mock". It is read at each call, so a test can set it just before asking.
 */
let mockKept: string | undefined;
jest.mock("./askForKeptPin", () => ({ askForKeptPin: async () => mockKept }));

const platform = withBackend();

async function ask() {
  await platform.signIn();
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  render(<Providers />);
  await act(async () => {}); // The stored theme is read first.
  const answer = jest.fn();
  // `void` keeps `act` from waiting for the answer, which comes only once the prompt is finished.
  await act(async () => void askForPin().then(answer));
  return answer;
}

test("whoever has no PIN can set one, and pays nothing", async () => {
  platform.backend.state(payments).pins.clear();
  const answer = await ask();
  fireEvent.press(await screen.findByRole("button", { name: "Set up now" }));
  await waitFor(() => expect(answer).toHaveBeenCalledWith(undefined));
});

test("an answer that doesn't tell whether there is a PIN asks for it all the same", async () => {
  platform.backend.inject("GET /pin/check", { odd: "{}" });
  await ask();
  // The heading also shows while the check is loading, so the error must be there before the
  // prompt is judged.
  await waitFor(() =>
    expect(queryClient.getQueryState(pinIsSetQuery.queryKey)?.status).toBe("error"),
  );
  expect(screen.getByRole("heading", { name: "Enter your PIN" })).toBeTruthy();
  expect(screen.queryByRole("button", { name: "Set up now" })).toBeNull();
});

test("a sign-out closes the prompt, and whoever asked gets no PIN", async () => {
  const answer = await ask();
  await screen.findByRole("heading", { name: "Enter your PIN" });

  act(() => void AppStore.dispatch({ type: USER_LOGOUT }));
  await waitFor(() => expect(answer).toHaveBeenCalledWith(undefined));
  expect(screen.queryByRole("heading")).toBeNull();
});

test("a fingerprint's PIN that can't be checked leaves the person to type theirs", async () => {
  mockKept = "1234";
  // The mocked kept PIN skips its own check, so this fault meets the one in `confirm`.
  platform.backend.inject("POST /pin/verify", { status: 500, body: {} });
  const answer = await ask();
  fireEvent.changeText(await screen.findByLabelText("Enter your PIN"), "1234");
  await waitFor(() => expect(answer).toHaveBeenCalledWith("1234"));
});
