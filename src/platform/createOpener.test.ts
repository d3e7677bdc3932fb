/*
 * Runs the opener on fake time, to check the pause and the single place that an untrusted page
 * gets.
 */
import { createOpener } from "./createOpener";

jest.useFakeTimers();

test("a page that isn't trusted opens one thing at a time, and waits after each that was turned down", async () => {
  const open = createOpener(() => true);
  const settings = jest.fn();
  const cancelled = open(() => Promise.reject(new Error("cancelled")), false);
  await expect(cancelled).rejects.toThrow("cancelled");

  // The first of the twenty waits out the pause, and the other nineteen are refused as busy.
  const attempts = Array.from({ length: 20 }, () => open(settings, false));
  const outcomes = Promise.allSettled(attempts);
  await jest.advanceTimersByTimeAsync(4900);
  expect(settings).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect((await outcomes).filter(({ status }) => status === "fulfilled")).toHaveLength(1);
  expect(settings).toHaveBeenCalledTimes(1);

  // That opening began a new pause, which a trusted page doesn't wait for.
  await open(settings, true);
  expect(settings).toHaveBeenCalledTimes(2);
});
