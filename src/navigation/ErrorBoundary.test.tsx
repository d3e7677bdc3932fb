/*
 * Draws a screen that throws, then checks the message, the crash report and the recovery after a
 * press on Retry.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";

import { dispatch } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { sentReports } from "@/platform/browser/sentReports";

import { ErrorBoundary } from "./ErrorBoundary";
import { Providers } from "./Providers";

test("what fails to draw is reported and can be tried again", async () => {
  // React writes the errors that a boundary catches to the console; the mock keeps them out of the
  // test's output.
  jest.spyOn(console, "error").mockImplementation();
  dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  // Read at each draw, so clearing it later lets the same component succeed on the next try.
  let isBroken = true;
  const Screen = () => {
    if (isBroken) throw new Error("No such store");
    return null;
  };
  render(
    <Providers>
      <ErrorBoundary>
        <Screen />
      </ErrorBoundary>
    </Providers>,
  );
  await act(async () => {}); // The stored theme is read first.
  expect(screen.getByRole("alert")).toHaveTextContent("Something went wrong. Please try again.");
  expect(sentReports).toContainEqual(
    expect.objectContaining({ to: "crashes", data: "No such store" }),
  );

  isBroken = false;
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Retry" })));
  expect(screen.queryByRole("alert")).toBeNull();
});
