import { WEBSOCKET_V2 } from "@/core/AppConfig";

import { type SocketOptions, useChannelSocket } from "./useChannelSocket";

interface Options extends SocketOptions {
  enable?: boolean;
}

/** Follows a channel of the notification service, such as a ride's events. */
export const useNotificationSocket = <Data = Record<string, unknown>>(
  channel: string | null | undefined,
  token?: string,
  { enable = true, ...options }: Options = {},
) =>
  useChannelSocket<Data>(
    enable ? channel : undefined,
    (access) => WEBSOCKET_V2.getNotificationUrl(access),
    token,
    options,
  );
