/*
 * Runs `Toast` and `LoadingModal` on fake timers, to pin down when their callbacks come. Each test
 * moves the clock to just before a limit and then past it, so that a timer that restarts, repeats
 * or outlives its component would show.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";

import { LoadingModal } from "./LoadingModal";
import { Toast } from "./Toast";

jest.useFakeTimers();
/**
 * The clock moves inside `act`, so that state changes set off by a timer are rendered before the
 * next check.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test("a toast ends once, at the time that it was first given", () => {
  const first = jest.fn();
  const second = jest.fn();
  const { rerender } = render(<Toast text="One" onDismiss={first} />);
  wait(2000);
  rerender(<Toast text="Two" duration={9000} onDismiss={second} />);
  screen.getByText("Two");
  // This makes 2999 of the default 3000 milliseconds. Had the new props started a 9000 timer at
  // 2000, it would be due at 11000, within the next wait.
  wait(999);
  expect(first).not.toHaveBeenCalled();
  wait(9000);
  expect(first).toHaveBeenCalledTimes(1);
  expect(second).not.toHaveBeenCalled();
});

test("a toast that was tapped away calls nothing later, and the next one has its full time", () => {
  const end = jest.fn();
  function Screen() {
    const [message, setMessage] = useState("One");
    const close = () => setMessage("");
    // The key makes the second toast a new instance. Without it React would keep the first one's
    // state, and with it the old timer.
    return message ? (
      <Toast text={message} duration={5000} onDismiss={end} onPress={close} />
    ) : (
      <Toast key="next" text="Next" duration={Toast.durations.LONG} onDismiss={end} />
    );
  }
  render(<Screen />);
  wait(4000);
  fireEvent.press(screen.getByText("One"));
  wait(4999);
  expect(end).not.toHaveBeenCalled();
  wait(1);
  expect(end).toHaveBeenCalledTimes(1);
});

test("a toast without end stays", () => {
  const end = jest.fn();
  render(<Toast text="Stay" duration={Toast.durations.FOREVER} onDismiss={end} />);
  wait(1e9);
  expect(end).not.toHaveBeenCalled();
});

test("a loading modal gives up once for each time it shows, and not after it was hidden", () => {
  const giveUp = jest.fn();
  const close = jest.fn();
  const modal = (visible: boolean, timeout: number, onTimeout?: () => void) => (
    <LoadingModal {...{ visible, timeout, onTimeout }} onRequestClose={close} />
  );
  const { rerender } = render(modal(true, 5000, giveUp));
  wait(2000);
  rerender(modal(false, 5000, giveUp));
  wait(9000);
  expect(giveUp).not.toHaveBeenCalled();

  rerender(modal(true, 5000, giveUp));
  // The timer's effect depends on `visible` alone, so a new timeout while the modal shows changes
  // nothing: 5000 still counts, not 100.
  rerender(modal(true, 100, giveUp));
  wait(4999);
  expect(giveUp).not.toHaveBeenCalled();
  wait(9000);
  expect(giveUp).toHaveBeenCalledTimes(1);
  expect(close).not.toHaveBeenCalled();

  rerender(modal(false, 100));
  rerender(modal(true, 100));
  wait(100);
  expect(close).toHaveBeenCalledTimes(1);
});
