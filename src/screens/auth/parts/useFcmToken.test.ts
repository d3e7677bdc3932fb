/*
 * Checks on a test backend that a device token doesn't outlive the person it was given to. A small
 * helper mounts the hook like a screen would and returns what it gave out first and last, while
 * the tests sign people in and out around it. One test makes the deletion of the token fail, the
 * other changes the account without a logout.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";

import { dispatch } from "@/core/store";
import { push } from "@/platform/push";

import { withBackend } from "../../../../jest/withBackend";
import { logout, saveAuthentication } from "../shared/AuthActions";
import { useFcmToken } from "./useFcmToken";

const platform = withBackend();

/** What a screen tells the server, from its first moment on. */
async function tokenOfNext() {
  const { result, unmount } = renderHook(() => useFcmToken());
  const first = result.current.fcmToken;
  await waitFor(() => expect(result.current.loading).toBe(false));
  const { fcmToken } = result.current;
  unmount();
  // The first value is what a screen could already send while the hook still loads; where nothing
  // was remembered, the loaded token takes its place.
  return [first ?? fcmToken, fcmToken];
}

test("the next person isn't reached by what is sent to one who left without a network", async () => {
  const [former] = await tokenOfNext();
  await platform.signIn();
  const messages = jest.fn();
  push.onMessage(messages);
  const deleteToken = jest.spyOn(push, "deleteToken");
  deleteToken.mockRejectedValueOnce(new Error("offline"));
  await act(() => dispatch(logout()));
  // The deletion fails once at logout and once more here, so this screen gets no token instead of
  // the former one.
  deleteToken.mockRejectedValueOnce(new Error("still offline"));
  expect(await tokenOfNext()).toEqual([undefined, undefined]);

  const [next, later] = await tokenOfNext();
  expect(next).toEqual(expect.any(String));
  expect(next).not.toBe(former);
  expect(later).toBe(next);
  const { backend } = platform;
  // The message to the former token goes out ahead of the other in each round, so it has had its
  // chance once a message arrives.
  await waitFor(() => {
    backend.push(former!, { data: { action: "forcingLogout" } });
    backend.push(next!, { data: { action: "hello" } });
    expect(messages).toHaveBeenCalled();
  });
  expect(messages).not.toHaveBeenCalledWith(
    expect.objectContaining({ data: { action: "forcingLogout" } }),
  );
});

test("nor by what is sent to one whose sign-in ran out, who may come back", async () => {
  const { accounts } = platform.backend;
  const [sophea, dara] = accounts.all;
  // Signs in without a logout before it, as after a session that ran out.
  const tokenAfter = async (account = sophea!) => {
    const answer = { data: account.user, ...accounts.signIn(account) };
    await act(() => dispatch(saveAuthentication("", answer)));
    return (await tokenOfNext())[1];
  };
  const former = await tokenAfter();
  expect(await tokenAfter()).toBe(former);
  const own = await tokenAfter(dara);
  expect(own).not.toBe(former);
  await waitFor(() => expect(accounts.sessions.at(-1)?.device_token).toBe(own));
});
