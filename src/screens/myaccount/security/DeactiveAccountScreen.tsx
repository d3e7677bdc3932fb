/*
 * Ends the account after a one-time code. `OtpController` yields a token, `suspend` sends it to
 * the server, and `leave` then clears what the device keeps for this person and signs out. `find`
 * serves as the second way to `leave`, for when the request's own outcome is unknown. An account
 * without a phone can't get a code, so the person is sent to add a number first.
 */
import { cleanPhone } from "@/components/fields/phoneText";
import { EmptyState } from "@/components/lists/EmptyState";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { Icon } from "@/components/pictures/Icon";
import { ProfileApi } from "@/core/api/ProfileApi";
import { isSignInRefused } from "@/core/api/signInRefusal";
import UserApi from "@/core/api/UserApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { useLogout } from "@/screens/auth/shared/useLogout";
import { forgetConversations } from "@/screens/chat/shared/forgetConversations";
import { forgetOpenPayments } from "@/screens/payment/shared/run/openPayments";

import { dialingCodeOf } from "../shared/dialingCodeOf";
import { OtpController } from "./OtpController";

/** Asks the server to end the account, once a code has proved that it is the person's. */
export default function DeactiveAccountScreen({
  navigation,
}: ScreenProps<"DeactiveAccountScreen">) {
  const user = useUserInfo();
  const { handleLogout } = useLogout();
  const { submit, ...status } = useSubmit();

  async function leave() {
    if (user) {
      // Each cleanup catches its own failure, so that neither can keep the other or the sign-out
      // from running.
      await forgetConversations(user.id).catch(console.warn);
      await forgetOpenPayments(user.id).catch(console.warn);
    }
    // Comes last, after the data filed under the user's id has been dealt with.
    await handleLogout({ localOnly: true });
    return true;
  }

  /** After a lost answer: the server no longer knows the sign-in of an account that has ended. */
  const find = () =>
    ProfileApi.getMyProfile().then(
      () => undefined,
      (failure: unknown) => {
        // Here the failure is the proof: a profile that loads means the account still exists and
        // gives undefined, a refused sign-in means it has ended, and another error, such as a
        // broken connection, proves nothing and is thrown on.
        if (!isSignInRefused(failure)) throw failure;
        return leave();
      },
    );

  const suspend = (otp_token: string) =>
    submit(
      async () => {
        await UserApi.requestSuspendAccount({ otp_token });
        return leave();
      },
      { find },
    );

  // The hooks all stand above this early return, so their order stays the same whether or not
  // there is a number.
  const phone = cleanPhone(user?.phone ?? "");
  if (!phone)
    return (
      <EmptyState
        className="grow justify-center bg-background"
        picture={<Icon set="Ionicons" name="call-outline" size={48} className="text-brand" />}
        text="msg_delete_needs_phone"
        action={{
          title: "add_phone_number",
          // `returnTo` brings the person back here after the change. The new number is in the
          // stored user by then, so this branch no longer applies.
          onPress: () =>
            navigation.navigate("ChangePhoneNumberScreen", { returnTo: "DeactiveAccountScreen" }),
        }}
      />
    );
  return (
    <>
      <OtpController
        phoneNumber={phone}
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
