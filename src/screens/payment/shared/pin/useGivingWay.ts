import { useEffect, useEffectEvent } from "react";

import { navigationRef } from "@/core/navigation";
import { useEngaged } from "@/core/user/engaged";

/**
 * While a PIN is asked for, nothing opens by itself. What the person opens, such as a call, closes the
 * prompt, which would else lie above it and still pay for the form below.
 */
export function useGivingWay(isOpen: boolean, close: () => void) {
  useEngaged("pin", isOpen);
  const giveWay = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return;
    const form = navigationRef.getCurrentRoute()?.key;
    return navigationRef.addListener("state", () => {
      if (navigationRef.getCurrentRoute()?.key !== form) giveWay();
    });
  }, [isOpen]);
}
