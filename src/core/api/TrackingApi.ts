import AppConfig from "@/core/AppConfig";
import { withReadFlags } from "@/core/utils/flags";
import { covertLatLng } from "@/core/utils/LocationUtils";
import { toNumber } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";
import type { PositionFix } from "@/platform/location";

import { entriesOf } from "./answers";
import { getAccessToken } from "./ApiClient";
import { segment } from "./encode";
import { request } from "./request";

/** Where a driver was last seen. */
export interface DriverLocation {
  latitude: number;
  longitude: number;
  /** Degrees clockwise from north in which the driver moves. */
  bearing?: number | null;
  /** The same by the phone's compass. */
  heading?: number | null;
  time?: number;
  is_moving?: boolean;
  speed?: number | null;
}

interface SharedPosition extends PositionFix {
  /** The driver who is to see it. */
  channel: string;
  /** Epoch milliseconds. */
  time: number;
}

/** The driver-tracking service takes the bare token, and none at all from guests. */
const identify = async () => ({ headers: { Authorization: await getAccessToken() } });

/** A phone's map takes no texts for numbers, nor can a way be reckoned with them. */
const readLocation = (fix: DriverLocation): DriverLocation => ({
  ...withReadFlags(fix, ["is_moving"]),
  ...covertLatLng(fix),
  bearing: toNumber(fix.bearing),
  heading: toNumber(fix.heading),
});

/** The first location is the latest. */
export async function getCurrentLocationByChannel({ channel }: { channel: Id }) {
  const { locations } = await request.get<{ locations?: DriverLocation[] }>(
    `${AppConfig.trackingBaseUrl}/api/v2/driver/${segment(channel)}/locations`,
    await identify(),
  );
  return { locations: entriesOf(locations).map(readLocation) };
}

export const shareMyLocation = async ({ channel, ...position }: SharedPosition) =>
  request.post(
    `${AppConfig.trackingBaseUrl}/api/v2/location/${segment(channel)}/current`,
    position,
    await identify(),
  );
