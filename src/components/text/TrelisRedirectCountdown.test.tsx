/*
 * Runs two countdowns on fake timers, to show that the timeout doesn't depend on the counted
 * seconds and that unmounting cancels it.
 */
import { act, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { Provider } from "react-redux";

import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { AppStore } from "@/core/store/index";

import { TrelisRedirectCountdown } from "./TrelisRedirectCountdown";

jest.useFakeTimers();

test("the partner's app opens after ten seconds, whatever was counted, unless the user left", () => {
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  const [open, other] = [jest.fn(), jest.fn()];
  const show = (countdown: ReactElement) =>
    render(<Provider store={AppStore}>{countdown}</Provider>);
  show(<TrelisRedirectCountdown duration={3} onTimeout={open} />);
  const left = show(<TrelisRedirectCountdown onTimeout={other} />);
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(1000 * seconds));

  pass(2);
  // screen is the latest render, whose count starts at the default 8: 8 - 2 = 6.
  screen.getByText(/in 6 seconds/);
  left.unmount();
  // 2 + 7 = 9 seconds: the count from 3 is long over, but the ten seconds aren't.
  pass(7);
  expect(open).not.toHaveBeenCalled();
  pass(1);
  expect(open).toHaveBeenCalledTimes(1);
  pass(20);
  expect([open.mock.calls.length, other.mock.calls.length]).toEqual([1, 0]);
});
