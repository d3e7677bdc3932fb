import { showToast } from "@/components/overlays/feedback";
import { firstMessage } from "@/core/utils/ErrorUtils";

/** Says what failed on a ride, over the map and long enough for someone on the road. */
export const showTripFailure = (failure: unknown) =>
  showToast({
    text: firstMessage(failure) ?? "msg_estimate_unknown_error",
    type: "error",
    position: "TOP",
    duration: 15_000,
  });
