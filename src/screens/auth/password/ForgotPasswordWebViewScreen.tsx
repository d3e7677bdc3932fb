import AppConfig from "@/core/AppConfig";
import { useDeviceInfo } from "@/core/hooks/useDeviceInfo";
import type { ScreenProps } from "@/core/navigation";

import { SitePage } from "../parts/SitePage";
import { useFcmToken } from "../parts/useFcmToken";

export default function ForgotPasswordWebViewScreen({
  navigation,
}: ScreenProps<"ForgotPasswordWebViewScreen">) {
  const { fcmToken = "" } = useFcmToken();
  const { uniqueId = "" } = useDeviceInfo();
  return (
    <SitePage
      url={AppConfig.AuthWebWiew.getLocaleForgotPasswordURL()}
      globals={{ device_uuid: uniqueId, fcm_token: fcmToken }}
      onSuccess={navigation.goBack}
    />
  );
}
