/*
 * Takes one row through a change under way, a saved one, a refused one and a new answer. Each step
 * builds on the state the last one left.
 */
import { act, renderHook } from "@testing-library/react-native";

import { toastStore } from "../overlays/feedback";
import { useRowState } from "./useRowState";

test("a row changes with the server's yes, once for each press, until the list is told anew", async () => {
  const { result, rerender } = renderHook(
    ({ answer }: { answer: object }) => useRowState<boolean>(answer),
    { initialProps: { answer: {} } },
  );
  // Will hold the promise's resolver, so that the test decides when the save ends.
  let agree = () => {};
  const save = jest.fn(() => new Promise<void>((resolve) => (agree = resolve)));
  // Both calls come before the next render, so only the hook's ref can turn the second away. 1 and
  // "1" are the same key.
  act(() => {
    void result.current.change(1, true, save);
    void result.current.change("1", false, save);
  });
  expect(save).toHaveBeenCalledTimes(1);
  expect([result.current.get(1), result.current.isBusy(1), result.current.isBusy(2)]).toEqual([
    undefined,
    true,
    false,
  ]);
  await act(async () => agree());
  expect([result.current.get("1"), result.current.isBusy(1)]).toEqual([true, false]);

  await act(() => result.current.change(1, false, () => Promise.reject(new Error("Busy"))));
  expect([result.current.get(1), result.current.isBusy(1)]).toEqual([true, false]);
  expect(toastStore.get()).toMatchObject({ type: "error", text: "Busy" });

  // A new object counts as a new answer, though its contents are equal.
  rerender({ answer: {} });
  expect(result.current.get(1)).toBeUndefined();
});
