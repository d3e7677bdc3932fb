/*
 * Checks the time limit of the browser's WebView, with a request that never settles and a clock
 * moved by hand.
 */
import { act, render } from "@testing-library/react-native";

import { WebView } from "./WebView.web";

jest.useFakeTimers();

test("a page that never answers counts as failed after a while", async () => {
  // Gives the test's window the listener functions that a browser's has.
  Object.assign(window, { addEventListener() {}, removeEventListener() {} });
  jest.spyOn(globalThis, "fetch").mockReturnValue(new Promise(() => {}));
  const onError = jest.fn();
  render(<WebView url="https://shop.example" onError={onError} />);
  await act(() => jest.advanceTimersByTimeAsync(14_000));
  expect(onError).not.toHaveBeenCalled();
  // Brings the total to 15 seconds: silent at 14, failed once at 15.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(onError).toHaveBeenCalledTimes(1);
});
