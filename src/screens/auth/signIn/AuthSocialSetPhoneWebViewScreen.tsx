/*
 * Leaves the phone step to a page of the site, which receives the account, device and position as
 * globals. What the page reports on success is read as a sign-in answer and, if it is one, saved
 * to the store.
 */
import { readSignIn } from "@/core/api/SignIn";
import AppConfig from "@/core/AppConfig";
import { useDeviceInfo } from "@/core/hooks/useDeviceInfo";
import type { ScreenProps } from "@/core/navigation";
import { dispatch } from "@/core/store/index";

import { SitePage } from "../parts/SitePage";
import { useFcmToken } from "../parts/useFcmToken";
import { saveAuthentication } from "../shared/AuthActions";

/** Completes a new account from elsewhere on a page of the web site. */
export default function AuthSocialSetPhoneWebViewScreen({
  route,
}: ScreenProps<"AuthSocialSetPhoneWebViewScreen">) {
  const { firebase_auth_token, first_name, last_name, email, location, referral_code } =
    route.params;
  const { fcmToken = "" } = useFcmToken();
  const { uniqueId = "" } = useDeviceInfo();
  // An absent value becomes empty text. With ?? a latitude of 0 is still passed as "0", where ||
  // would have dropped it.
  return (
    <SitePage
      url={AppConfig.AuthWebWiew.getLocaleSocialSetPhoneURL()}
      allowsBackForwardNavigationGestures
      applicationNameForUserAgent="- Zorvik - android "
      globals={{
        device_uuid: uniqueId,
        fcm_token: fcmToken,
        firebase_auth_token,
        device_type: "android",
        first_name: first_name ?? "",
        last_name: last_name ?? "",
        email: email ?? "",
        latitude: String(location?.latitude ?? ""),
        longitude: String(location?.longitude ?? ""),
        referral_code: referral_code ?? "",
        require_otp: "true",
      }}
      onSuccess={(data) => {
        const answer = readSignIn(data);
        // Data that doesn't read as a sign-in changes nothing in the store. An empty phone falls
        // through to the e-mail, which is why this is || and not ??.
        if (answer)
          void dispatch(saveAuthentication(answer.data.phone || answer.data.email, answer));
      }}
    />
  );
}
