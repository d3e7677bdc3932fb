import { useEffect, useEffectEvent, useRef, useState } from "react";

import { keepChannel } from "./keepChannel";

export enum WebsocketReadyState {
  /** @public */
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
  const current = useRef<ReturnType<typeof keepChannel>>(undefined);
  const reconnections = useRef(0);

  const open = useEffectEvent((wanted: string) =>
    keepChannel({
      channel: wanted,
      getAddress,
      token,
      keepAlivePeriod,
      nextDelay: () => reconnectDelay * reconnections.current++,
      onConnecting: () => setState(WebsocketReadyState.CONNECTING),
      onOpen: () => setState(WebsocketReadyState.OPEN),
      onClose: () => setState(WebsocketReadyState.CLOSED),
      onMessage: (message) => setFrame(toFrame(message)),
    }),
  );

  useEffect(() => {
    if (!channel) return;
    const kept = open(channel);
    current.current = kept;
    return () => {
      kept.release();
      current.current = undefined;
      setState(WebsocketReadyState.CLOSING);
    };
  }, [channel]);

  return {
    state,
    lastMessage: frame?.message,
    lastMessageData: frame?.data as Data | undefined,
    getWebSocket: () => current.current?.getSocket(),
    sendMessage: (text: string) => current.current?.send(text),
  };
}
