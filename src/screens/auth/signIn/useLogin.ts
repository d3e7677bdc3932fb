import { Analytics } from "@/core/analytics/Analytics";
import AuthApi from "@/core/api/AuthApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { dispatch } from "@/core/store/index";
import { setPayWithBiometryPIN } from "@/screens/payment/shared/pin/setPayWithBiometryPIN";

import { readDeviceFields } from "../parts/deviceFields";
import { reportUser } from "../parts/reportUser";
import { useFcmToken } from "../parts/useFcmToken";
import { saveAuthentication } from "../shared/AuthActions";

interface Login {
  /** An e-mail address, or a dialling code and phone number in one. */
  username: string;
  password: string;
  country_code?: number;
}

const device_type = "android";

/** Signs in with a password, after which the signed-in screens show. */
export function useLogin() {
  const { fcmToken: device_token = "" } = useFcmToken();
  const { submit, ...status } = useSubmit();

  const login = ({ username, ...fields }: Login) =>
    submit(async () => {
      // The PIN may be another person's.
      await setPayWithBiometryPIN().catch(console.warn);
      const device = { device_type, device_token, ...(await readDeviceFields()) };
      try {
        const answer = await AuthApi.login({ username, ...fields, ...device });
        await dispatch(saveAuthentication(username, answer));
        reportUser(answer.data);
        Analytics.logLogin("zorvik");
      } catch (failure) {
        Analytics.logLoginFailed({ device_type });
        throw failure;
      }
    });

  return { login, ...status };
}
