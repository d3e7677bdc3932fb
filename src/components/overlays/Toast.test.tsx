/*
 * Checks on a fake clock that a toast's time is fixed when it mounts and ends with it.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";

import { Toast } from "./Toast";

jest.useFakeTimers();
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test("a toast ends once, at the time that it was first given", () => {
  const first = jest.fn();
  const second = jest.fn();
  const { rerender } = render(<Toast text="One" onDismiss={first} />);
  wait(2000);
  rerender(<Toast text="Two" duration={9000} onDismiss={second} />);
  screen.getByText("Two");
  wait(999);
  expect(first).not.toHaveBeenCalled();
  // Reaches 11999 in all, beyond the 11000 at which a timer restarted by the second render would
  // have fired.
  wait(9000);
  expect(first).toHaveBeenCalledTimes(1);
  expect(second).not.toHaveBeenCalled();
});

test("a toast that was tapped away calls nothing later, and the next one has its full time", () => {
  const end = jest.fn();
  // Stands in for a screen that takes its toast away on a tap and shows another in its place.
  function Screen() {
    const [message, setMessage] = useState("One");
    const close = () => setMessage("");
    return message ? (
      <Toast text={message} duration={5000} onDismiss={end} onPress={close} />
    ) : (
      <Toast key="next" text="Next" duration={Toast.durations.LONG} onDismiss={end} />
    );
  }
  render(<Screen />);
  wait(4000);
  fireEvent.press(screen.getByText("One"));
  // The first toast had 1000 left when it was tapped, so a timer that survived would fire in this
  // wait.
  wait(4999);
  expect(end).not.toHaveBeenCalled();
  wait(1);
  expect(end).toHaveBeenCalledTimes(1);
});

test("a toast without end stays", () => {
  const end = jest.fn();
  render(<Toast text="Stay" duration={Toast.durations.FOREVER} onDismiss={end} />);
  // A duration of 0 sets no timer at all.
  wait(1e9);
  expect(end).not.toHaveBeenCalled();
});
