import { WEBSOCKET_V2 } from "@/core/AppConfig";

import { type SocketOptions, useChannelSocket } from "./useChannelSocket";

export { WebsocketReadyState } from "./useChannelSocket";

interface Options extends SocketOptions {
  queries?: { key: string; value: string }[];
}

/** Follows a channel of the realtime service, such as a driver's positions. */
export const useWebSocket = <Data = Record<string, unknown>>(
  channel: string | null | undefined,
  token?: string,
  { queries, ...options }: Options = {},
) =>
  useChannelSocket<Data>(
    channel,
    (access) => WEBSOCKET_V2.getUrl({ ...access, queries }),
    token,
    options,
  );
