/*
 * Sends a code to the phone as soon as it opens, takes the typed code and has it verified. The
 * route's parameters decide what follows a success: a changed phone number closes the screen and
 * calls the opener back, while a forgotten password goes on to ResetPasswordScreen with the proof.
 * A wrong code shows as an error and can be typed again; a code that couldn't be sent ends the
 * screen.
 */
import { useEffect, useEffectEvent, useState } from "react";

import { Button } from "@/components/buttons/Button";
import { CodeInput } from "@/components/fields/CodeInput";
import { inform } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { ScreenProps } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";

import { AuthPage } from "../parts/AuthPage";
import { Instruction } from "../parts/Instruction";
import { ResendLink } from "../parts/ResendLink";
import { useOtpVerification } from "../shared/useOtpVerification";

/** Verifies a phone number for a new password, or for whoever opened the screen. */
export default function ConfirmPhoneOTPScreen({
  navigation,
  route,
}: ScreenProps<"ConfirmPhoneOTPScreen">) {
  const {
    email = "",
    phone = "",
    countryCode = "",
    screen,
    successCallback,
    verifier = "phone",
    type,
  } = route.params;
  const ownScreen = useOwnScreen();
  const isPhoneChange = screen === "change_phone";
  const [code, setCode] = useState("");
  const [error, setError] = useState("");

  const log = (success: boolean) =>
    isPhoneChange
      ? Analytics.logChangePhoneConfirmation({ success })
      : Analytics.logForgotPasswordPhoneConfirmation({ success });

  // Runs when no code could be sent. It waits a second and then until this screen is on top, and
  // gives up if that doesn't come about; the screen closes after the message has been dealt with.
  const leave = async (reason: string) => {
    await delay(1000);
    if (!(await ownScreen.untilOnTop())) return;
    await inform({ title: "Error", text: `Fail to verify phone number: ${reason}` });
    ownScreen.close();
  };

  const otp = useOtpVerification({
    phoneNumber: phone,
    countryCode,
    verifier,
    type,
    onSuccess(_, proof = "") {
      if (verifier === "firebase") log(true);
      if (!isPhoneChange)
        return navigation.navigate("ResetPasswordScreen", {
          phone,
          countryCode,
          email,
          firebaseToken: proof,
        });
      // Closes before the callback, so the opener acts once this screen has been told to go.
      ownScreen.close();
      successCallback?.();
    },
    onFailed(message = "Invalid Verification Code") {
      setError(message);
      log(false);
    },
    onFailToSentOtp: (message = "") => void leave(message),
  });

  // An effect event reads the current otp without being a dependency, so the effect below can run
  // on mount alone and later renders send no further code.
  const sendFirst = useEffectEvent(() => void otp.handleSendOTP());
  useEffect(() => sendFirst(), []);

  const canGoOn = code.length > 5 && otp.otpCodeSent && !otp.isVerifying;
  const goOn = () => {
    // The keyboard's submit key gets here too, and a disabled button doesn't stop that.
    if (canGoOn) void otp.handleVerifyOTP(code);
  };

  return (
    <AuthPage busy={otp.isVerifying} error={error} onErrorDismiss={() => setError("")}>
      <Instruction>Please fill in Reset Code sent to {mask(countryCode + phone)}</Instruction>
      <CodeInput
        value={code}
        onChangeText={setCode}
        placeholder="******"
        inputProps={{ autoFocus: true, keyboardType: "numeric", onSubmitEditing: goOn }}
      />
      <ResendLink onPress={() => void otp.handleSendOTP()} />
      <Button
        title="continue"
        tone="brand"
        labelClassName="uppercase"
        loading={otp.isSending}
        disabled={!canGoOn}
        onPress={goOn}
      />
    </AuthPage>
  );
}

/**
 * Keeps the first six and the last three digits: 85570111222 becomes "855701* * * 222".
 */
function mask(number: string) {
  const digits = number.replace(/[() ]/g, "");
  return `${digits.slice(0, 6)}* * * ${digits.slice(-3)}`;
}
