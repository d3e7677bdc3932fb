import { useEffect, useEffectEvent, useRef, useState } from "react";

import { getAccessToken } from "@/core/api/ApiClient";

export enum WebsocketReadyState {
  UNINSTANTIATED = -1,
  CONNECTING = 0,
  OPEN = 1,
  CLOSING = 2,
  CLOSED = 3,
}

interface Frame {
  message: MessageEvent<string>;
  /** What the message's JSON holds; nothing for a "PONG". */
  data: unknown;
}

export interface SocketOptions {
  /** In milliseconds. Each reconnection waits this much longer than the one before. */
  reconnectDelay?: number;
}

const ping = JSON.stringify({ action: "PING" });
const keepAlivePeriod = 232_000;

function toFrame(message: MessageEvent<string>): Frame {
  try {
    return { message, data: JSON.parse(message.data) };
  } catch {
    return { message, data: undefined };
  }
}

/**
 * Keeps a socket open on a channel for as long as the screen shows.
 * @param getAddress Holds the access token: never log what it returns.
 * @param token The signed-in person's, when absent.
 */
export function useChannelSocket<Data>(
  channel: string | null | undefined,
  getAddress: (access: { channel: string; token: string }) => string,
  token?: string,
  { reconnectDelay = 2000 }: SocketOptions = {},
) {
  const [state, setState] = useState<WebsocketReadyState>();
  const [frame, setFrame] = useState<Frame>();
  const current = useRef<WebSocket>(undefined);
  const reconnections = useRef(0);

  const findAddress = useEffectEvent(async (wanted: string) =>
    getAddress({ channel: wanted, token: token || (await getAccessToken()) }),
  );
  const nextDelay = useEffectEvent(() => reconnectDelay * reconnections.current);

  useEffect(() => {
    if (!channel) return;
    let released = false;
    let keepAlive: ReturnType<typeof setInterval>;
    let reconnection: ReturnType<typeof setTimeout>;

    async function connect(wanted: string) {
      setState(WebsocketReadyState.CONNECTING);
      const address = await findAddress(wanted);
      if (released) return;
      const socket = new WebSocket(address);
      current.current = socket;
      socket.onopen = () => {
        if (released) return;
        keepAlive = setInterval(() => socket.send(ping), keepAlivePeriod);
        setState(WebsocketReadyState.OPEN);
      };
      socket.onmessage = (message: MessageEvent<string>) => {
        if (!released) setFrame(toFrame(message));
      };
      socket.onclose = () => {
        clearInterval(keepAlive);
        if (released) return;
        setState(WebsocketReadyState.CLOSED);
        reconnection = setTimeout(() => {
          reconnections.current++;
          start();
        }, nextDelay());
      };
    }

    // Without a token there is nothing to wait for: the channel's next change tries again.
    const start = () => void connect(channel).catch(() => {});
    start();

    return () => {
      released = true;
      clearTimeout(reconnection);
      clearInterval(keepAlive);
      current.current?.close();
      current.current = undefined;
      setState(WebsocketReadyState.CLOSING);
    };
  }, [channel]);

  return {
    state,
    lastMessage: frame?.message,
    lastMessageData: frame?.data as Data | undefined,
    getWebSocket: () => current.current,
    sendMessage(text: string) {
      if (current.current?.readyState === WebsocketReadyState.OPEN) current.current.send(text);
    },
  };
}
