import Pusher from "pusher-js";

import { getAuthorizationHeader } from "@/core/api/ApiClient";
import AppConfig from "@/core/AppConfig";

/** The driver chat's realtime channels, in the signed-in person's name. Disconnect it after use. */
export async function openPusher() {
  const { appKey, appHost, appPort, authUrl } = AppConfig.P2PChat;
  return new Pusher(appKey, {
    cluster: "ap1",
    wsHost: appHost,
    wsPort: Number(appPort),
    wssPort: Number(appPort),
    forceTLS: authUrl.startsWith("https:"),
    enabledTransports: ["ws", "wss"],
    channelAuthorization: {
      transport: "ajax",
      endpoint: authUrl,
      headers: { Accept: "application/json", ...(await getAuthorizationHeader()) },
    },
  });
}
