import { useMutation } from "@tanstack/react-query";

import { Analytics } from "@/core/analytics/Analytics";
import AuthApi from "@/core/api/AuthApi";
import { dispatch } from "@/core/store";
import { setPayWithBiometryPIN } from "@/screens/payment/shared/setPayWithBiometryPIN";

import { readDeviceFields } from "./deviceFields";
import { reportUser } from "./reportUser";
import { saveAuthentication } from "./shared/AuthActions";
import { useFcmToken } from "./useFcmToken";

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
  return useMutation({
    async mutationFn(login: Login) {
      // The PIN may be another person's.
      await setPayWithBiometryPIN().catch(console.warn);
      const device = { device_type, device_token, ...(await readDeviceFields()) };
      const { data: answer } = await AuthApi.login({ ...login, ...device });
      await dispatch(saveAuthentication(login.username, answer));
      reportUser(answer.data);
      Analytics.logLogin("zorvik");
    },
    onError: (_, { username }) => Analytics.logLoginFailed({ username, device_type }),
  });
}
