/*
 * Sends pushes through the test backend to a real token and follows both kinds: a "message" has to
 * reach the hook's `onMessage`, a "background" one has to leave its channel in the store. The boot
 * module is loaded and `getLaunchMessage` awaited before anything is sent.
 */
import { renderHook, waitFor } from "@testing-library/react-native";

import { AppStore } from "@/core/store";
import { push } from "@/platform/push";

import { withBackend } from "../../../jest/withBackend";
import { useFirebaseMessagingDispatcher } from "./useFirebaseMessagingDispatcher";

const platform = withBackend();

test("push messages are handed on in the open app, and a driver's kept in the background", async () => {
  // Messages must reach the open app even if the person refuses notifications.
  Notification.requestPermission = async () => "denied";
  const onMessage = jest.fn();
  renderHook(() => useFirebaseMessagingDispatcher({ onMessage }));
  await import("@/navigation/boot");
  await push.getLaunchMessage(); // Connected, then.

  // The store holds one chat message at a time, so the channels are collected at each change.
  // "other" must not turn up among them, as its action is a support chat and not a driver's.
  const kept = new Set();
  AppStore.subscribe(() => kept.add(AppStore.getState().application.chatMessage?.channel));
  const token = await push.getToken();
  const send = (kind: "message" | "background", data: object) =>
    platform.backend.push(token, { data: { ...data } }, kind);
  send("background", { action: "chat_by_channel", channel: "first" });
  send("background", { action: "chat_support", channel: "other" });
  send("background", { action: "chat_by_channel", channel: "last" });
  send("message", { action: "topup" });

  await waitFor(() =>
    expect(onMessage).toHaveBeenCalledWith(expect.objectContaining({ data: { action: "topup" } })),
  );
  expect([...kept]).toEqual(["first", "last"]);
});
