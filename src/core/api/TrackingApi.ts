import AppConfig from "@/core/AppConfig";
import type { PositionFix } from "@/platform/location";

import ApiClient, { getAccessToken } from "./ApiClient";
import { segment } from "./encode";

interface SharedPosition extends PositionFix {
  /** The driver who is to see it. */
  channel: string;
  /** Epoch milliseconds. */
  time: number;
}

/** The driver-tracking service takes the bare token. */
export async function shareMyLocation({ channel, ...position }: SharedPosition) {
  return ApiClient.post(`/api/v2/location/${segment(channel)}/current`, position, {
    baseURL: AppConfig.trackingBaseUrl,
    headers: { Authorization: await getAccessToken() },
  });
}
