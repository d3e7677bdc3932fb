import { useEffect, useState } from "react";

import { getDeviceToken } from "@/core/push/deviceToken";
import { onPersonForgotten } from "@/core/user/forgetPerson";
import { push } from "@/platform/push";

/** The latest token, with which the next screen starts. */
let lastToken: string | undefined;
onPersonForgotten(() => (lastToken = undefined));

async function readToken(asks: boolean) {
  if (asks && !(await push.hasPermission())) await push.requestPermission();
  return getDeviceToken();
}

/**
 * The name by which a server reaches this device.
 * @param options.asks Whether it asks for the permission to show messages where that is missing.
 */
export function useFcmToken({ asks = true } = {}) {
  const [fcmToken, setFcmToken] = useState(lastToken);
  const [loading, setLoading] = useState(true);

  useEffect(() => {
    const take = (token: string) => {
      if (!token) return;
      lastToken = token;
      setFcmToken(token);
    };
    readToken(asks)
      .then(take)
      .catch((error: unknown) => console.warn("No push token", error))
      .finally(() => setLoading(false));
    return push.onTokenChange(take);
  }, [asks]);

  return { fcmToken, loading };
}
