/*
 * Shows the site's page for a forgotten password, gives it the device's id and push token as
 * globals, and closes on success.
 */
import AppConfig from "@/core/AppConfig";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useDeviceInfo } from "@/core/hooks/useDeviceInfo";

import { SitePage } from "../parts/SitePage";
import { useFcmToken } from "../parts/useFcmToken";

export default function ForgotPasswordWebViewScreen() {
  // May ask for the permission to show messages, as the hook does by default.
  const { fcmToken = "" } = useFcmToken();
  const { uniqueId = "" } = useDeviceInfo();
  return (
    <SitePage
      url={AppConfig.AuthWebWiew.getLocaleForgotPasswordURL()}
      globals={{ device_uuid: uniqueId, fcm_token: fcmToken }}
      onSuccess={useCloseScreen()}
    />
  );
}
