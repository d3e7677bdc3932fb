/*
 * Checks that a mandatory update which is already pending isn't announced during a call, but is as
 * soon as the call ends.
 */
import { act, renderHook } from "@testing-library/react-native";

import { engage } from "@/core/user/engaged";

import { useIsUpdateRequired } from "./useIsUpdateRequired";

jest.mock("@/platform/updates", () => ({
  updates: {
    useUpdates: () => ({ isPending: true, available: { metadata: { mandate: true } } }),
  },
}));

test("an update that everybody needs waits for the end of a call", async () => {
  const hangUp = engage("call");
  const { result } = renderHook(useIsUpdateRequired);
  // Lets settled promises run, so that false isn't merely the first render's value.
  await act(async () => {});
  expect(result.current).toBe(false);
  await act(async () => hangUp());
  expect(result.current).toBe(true);
});
