/*
 * Drives the hook through connecting, changing channel, dropping and staying signed out, against a
 * test backend whose channel members show which sockets are joined. The tests run on fake timers
 * and advance them to reach the keep-alive and the delayed reconnect.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";

import CredentialStore from "@/core/api/CredentialStore";

import { withBackend } from "../../../jest/withBackend";
import { useWebSocket, WebsocketReadyState } from "./useWebSocket";

jest.useFakeTimers();

const platform = withBackend();

beforeEach(() => platform.signIn());

const members = (channel: string) => platform.backend.channels.members(channel);
const joined = (channel: string) => waitFor(() => expect(members(channel).size).toBe(1));
const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("the channel's messages arrive until it changes", async () => {
  const { result, rerender, unmount } = renderHook((channel: string) => useWebSocket(channel), {
    initialProps: "",
  });
  // An empty channel counts as none, so there is no connection state.
  expect(result.current.state).toBeUndefined();

  rerender("trip-1");
  await joined("trip-1");
  await waitFor(() => expect(result.current.state).toBe(WebsocketReadyState.OPEN));
  platform.backend.channels.send("trip-1", { latitude: 11.5 });
  await waitFor(() => expect(result.current.lastMessageData).toEqual({ latitude: 11.5 }));

  await advance(232_000); // The keep-alive, which the server answers with no JSON.
  await waitFor(() => expect(result.current.lastMessage?.data).toBe("PONG"));
  expect(result.current.lastMessageData).toBeUndefined();

  // A new channel must also make the hook leave the old one, or both would keep delivering.
  rerender("trip-2");
  await joined("trip-2");
  await waitFor(() => expect(members("trip-1").size).toBe(0));
  unmount();
  await waitFor(() => expect(members("trip-2").size).toBe(0));
});

test("a dropped socket comes back at once, and later each time", async () => {
  renderHook(() => useWebSocket("trip"));
  const drop = async () => {
    await joined("trip");
    for (const socket of members("trip")) socket.terminate();
    // With fake timers each poll of `waitFor` advances the clock by its interval. Steps of 1 ms
    // see the channel empty before the socket is back.
    await waitFor(() => expect(members("trip").size).toBe(0), { interval: 1 });
  };
  await drop();
  await drop();
  // After the second drop the wait is about 2 seconds: nobody is back after 1.9, one is after 2.1.
  await advance(1900);
  expect(members("trip").size).toBe(0);
  await advance(200);
  await joined("trip");
});

test("without a sign-in nothing is opened", async () => {
  await CredentialStore.clearUser();
  const { result } = renderHook(() => useWebSocket("trip"));
  await advance(10_000);
  expect(result.current.state).toBe(WebsocketReadyState.CONNECTING);
  expect(result.current.getWebSocket()).toBeUndefined();
});
