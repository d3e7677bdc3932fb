/*
 * Follows one `LoadingModal` through hiding, showing again and changed props, on a fake clock.
 */
import { act, render } from "@testing-library/react-native";

import { LoadingModal } from "./LoadingModal";

jest.useFakeTimers();
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test("a loading modal gives up once for each time it shows, and not after it was hidden", () => {
  const giveUp = jest.fn();
  const close = jest.fn();
  const modal = (visible: boolean, timeout: number, onTimeout?: () => void) => (
    <LoadingModal {...{ visible, timeout, onTimeout }} onRequestClose={close} />
  );
  const { rerender } = render(modal(true, 5000, giveUp));
  wait(2000);
  rerender(modal(false, 5000, giveUp));
  // Long past the first 5000, which shows that hiding cleared the timer.
  wait(9000);
  expect(giveUp).not.toHaveBeenCalled();

  rerender(modal(true, 5000, giveUp));
  rerender(modal(true, 100, giveUp));
  wait(4999);
  expect(giveUp).not.toHaveBeenCalled();
  // Far more than the one millisecond still due, so a timer that repeated would be counted twice.
  wait(9000);
  expect(giveUp).toHaveBeenCalledTimes(1);
  expect(close).not.toHaveBeenCalled();

  // Hiding first is what lets the new timeout of 100 count, and with no `onTimeout` the call falls
  // to `onRequestClose`.
  rerender(modal(false, 100));
  rerender(modal(true, 100));
  wait(100);
  expect(close).toHaveBeenCalledTimes(1);
});
