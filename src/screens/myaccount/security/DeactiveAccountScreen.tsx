import { cleanPhone } from "@/components/fields/phoneText";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import UserApi from "@/core/api/UserApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useUserInfo } from "@/core/user/useUserInfo";
import { useLogout } from "@/screens/auth/shared/useLogout";
import { forgetConversations } from "@/screens/chat/shared/forgetConversations";
import { forgetOpenPayments } from "@/screens/payment/shared/run/openPayments";

import { dialingCodeOf } from "../shared/dialingCodeOf";
import { OtpController } from "./OtpController";

/** Asks the server to end the account, once a code has proved that it is the person's. */
export default function DeactiveAccountScreen() {
  const user = useUserInfo();
  const { handleLogout } = useLogout();
  const { submit, ...status } = useSubmit();

  const suspend = (otp_token: string) =>
    submit(async () => {
      await UserApi.requestSuspendAccount({ otp_token });
      if (user) {
        await forgetConversations(user.id).catch(console.warn);
        await forgetOpenPayments(user.id).catch(console.warn);
      }
      await handleLogout({ localOnly: true });
    });

  return (
    <>
      <OtpController
        phoneNumber={cleanPhone(user?.phone ?? "")}
        phoneCode={dialingCodeOf(user)}
        phone_display={user?.phone_display ?? ""}
        phoneNumberLabel="phone_number"
        buttonSubmitLabel="deactivation_now"
        onSuccess={({ otp_token }) => void suspend(otp_token)}
      />
      <SubmitStatus {...status} />
    </>
  );
}
