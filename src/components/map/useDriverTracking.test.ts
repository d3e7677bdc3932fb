/*
 * Mocks `playDriver` and hands app states to the listener that the hook registers, then counts the
 * calls of `forget`.
 */
import { renderHook } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

import { playDriver } from "./playDriver";
import { useDriverTracking } from "./useDriverTracking";

jest.mock("./playDriver");

test("a driver's points are forgotten in the background, not by a mere interruption", () => {
  const forget = jest.fn();
  jest.mocked(playDriver).mockReturnValue({ forget, stop: jest.fn() });
  const listen = jest.spyOn(AppState, "addEventListener");
  AppState.currentState = "active";
  renderHook(() => useDriverTracking({ channel: 7, settings: {} as never }));
  // The latest registration is the one called, as an earlier listener may belong to a render that
  // is over.
  const pass = (...states: AppStateStatus[]) =>
    states.forEach((state) => listen.mock.calls.at(-1)![1](state));

  pass("inactive", "active");
  expect(forget).not.toHaveBeenCalled();
  // Only a real stay in the background sets `wasAway`, which the return below then depends on.
  pass("inactive", "background");
  expect(forget).toHaveBeenCalledTimes(1);
  // What has come meanwhile goes as well.
  pass("active");
  expect(forget).toHaveBeenCalledTimes(2);
});
