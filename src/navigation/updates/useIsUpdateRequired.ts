import { useEffect, useState } from "react";

import { untilFree } from "@/core/user/engaged";
import { updates } from "@/platform/updates";

/** An update waits for a restart, and the app can't be used without it. */
export function useIsUpdateRequired() {
  const { isPending, available } = updates.useUpdates();
  const isRequired = isPending && !!available?.metadata.mandate;
  // A restart in the middle of a payment or a call would end it.
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    if (isRequired) void untilFree().then(() => setIsDue(true));
  }, [isRequired]);
  return isRequired && isDue;
}
