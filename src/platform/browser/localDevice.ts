/*
 * Plays a phone's push service over one WebSocket. Frames arrive as JSON, and each goes to the
 * listeners of its kind, except the launch frame, which settles the promise that
 * getLaunchMessage() shares. Following a kind opens the connection if there is none, with the
 * token in its query to name this device.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";

import { environment } from "../environment";
import type { PushMessage } from "../push";

type Kind = "token" | "message" | "opened" | "background" | "link";
type Frame = { kind: "launch"; value: PushMessage | null } | { kind: Kind; value: unknown };

const tokenKey = "push.token";
const listeners: Record<Kind, Set<(value: never) => void>> = {
  token: new Set([keepToken]),
  message: new Set(),
  opened: new Set(),
  background: new Set(),
  link: new Set(),
};
let savedToken: Promise<string> | undefined;
let socket: WebSocket | undefined;
let launchMessage: Promise<PushMessage | null> | undefined;

async function keepToken(token: string) {
  // Set before the write, so getToken() gives the new token while the storage is still busy.
  savedToken = Promise.resolve(token);
  await AsyncStorage.setItem(tokenKey, token);
  return token;
}

/**
 * Keeps the promise, not its result, so callers that come together share one read and one new
 * token.
 */
export const getToken = () =>
  (savedToken ??= AsyncStorage.getItem(tokenKey).then(
    (saved) => saved ?? keepToken(crypto.randomUUID()),
  ));

export async function deleteToken() {
  const token = await keepToken(crypto.randomUUID());
  // Without an open socket nothing is sent: the next connection carries the new token in its
  // query.
  if (socket?.readyState === WebSocket.OPEN) socket.send(token);
}

/** The first frame is the message that started the app. */
async function connect() {
  const query = new URLSearchParams({ token: await getToken() });
  const server = environment.serverUrl.replace("http", "ws");
  const connection = new WebSocket(`${server}/push?${query.toString()}`);
  socket = connection;
  return new Promise<PushMessage | null>((resolve) => {
    connection.onmessage = ({ data }) => {
      const { kind, value } = JSON.parse(String(data)) as Frame;
      if (kind === "launch") resolve(value);
      else listeners[kind].forEach((listener) => listener(value as never));
    };
    // A close before the launch frame counts as no launch message, and the next call connects
    // anew.
    connection.onclose = () => {
      launchMessage = undefined;
      resolve(null);
    };
  });
}

export const getLaunchMessage = () => (launchMessage ??= connect());

/** The local platform plays the phone around a browser app: it brings push messages and links. */
export const follow =
  <Value>(kind: Kind) =>
  (listener: (value: Value) => void) => {
    void getLaunchMessage();
    listeners[kind].add(listener);
    return () => void listeners[kind].delete(listener);
  };
