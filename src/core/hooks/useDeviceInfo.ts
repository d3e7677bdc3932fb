import { useEffect, useState } from "react";

import { deviceInfo } from "@/platform/deviceInfo";

/** The device's id and the app's version, each nothing until it is known. */
export function useDeviceInfo() {
  const [info, setInfo] = useState<{ uniqueId?: string; appVersion?: string }>({});

  useEffect(() => {
    let mounted = true;
    deviceInfo.uniqueId().then(
      (uniqueId) => {
        if (mounted) setInfo({ uniqueId, appVersion: deviceInfo.appVersion });
      },
      () => {},
    );
    return () => {
      mounted = false;
    };
  }, []);

  return info;
}
