/*
 * Checks the PIN prompt across a sign-out: it signs in, renders the app's providers, asks for a
 * PIN and then dispatches USER_LOGOUT.
 */
import { act, render, screen, waitFor } from "@testing-library/react-native";

import { withBackend } from "@/../jest/withBackend";
import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { USER_LOGOUT } from "@/core/store/user";
import { Providers } from "@/navigation/Providers";

import { askForPin } from "./askForPin";

const platform = withBackend();

test("a sign-out closes the prompt, and whoever asked gets no PIN", async () => {
  await platform.signIn();
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  render(<Providers />);
  await act(async () => {}); // The stored theme is read first.
  const answer = jest.fn();
  act(() => void askForPin().then(answer));
  // Waiting for the heading proves that the prompt was open, so its absence at the end means
  // something.
  await screen.findByRole("heading", { name: "Enter your PIN" });

  act(() => void AppStore.dispatch({ type: USER_LOGOUT }));
  // The promise settles asynchronously, hence waitFor.
  await waitFor(() => expect(answer).toHaveBeenCalledWith(undefined));
  expect(screen.queryByRole("heading")).toBeNull();
});
