/*
 * Collects a six-digit code in an invisible text field, shows it as dots, and confirms it without
 * a button. Each change of the text is cleaned and stored, and the sixth digit starts the
 * confirmation. Success leads to the guest home; a failure empties the field for another try.
 */
import { useRef, useState } from "react";
import { Pressable, TextInput, View } from "react-native";
import Animated, { ZoomIn } from "react-native-reanimated";

import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

/**
 * The cut of the typed text, the start of the confirmation and the number of dots all follow this
 * value.
 */
const length = 6;

/** Takes the code that the identity service has sent to a phone. */
export default function AuthLoginConfirmPinScreen({
  navigation,
  route,
}: ScreenProps<"AuthLoginConfirmPinScreen">) {
  // The route may come without parameters. The phone is then "", and confirming throws inside the
  // submission, like a refused code.
  const { phone = "", confirmResult } = route.params?.payload ?? {};
  const translate = useTranslate();
  const field = useRef<TextInput>(null);
  const [code, setCode] = useState("");
  const { submit, isBusy, error, clearError } = useSubmit();

  // Takes the digits as an argument, because the state still holds the text of the previous render
  // when the sixth digit arrives.
  const confirm = async (typed: string) => {
    const isConfirmed = await submit(async () => {
      if (!confirmResult) throw new Error("No code was sent");
      await confirmResult.confirm(typed);
      return true;
    });
    // A proved phone alone signs nobody in: the first guest screen has the ways to.
    if (isConfirmed) navigation.navigate("AuthHomeScreen");
    else setCode("");
  };
  const type = (text: string) => {
    // A pasted "123-4567" becomes "1234567" and is then cut to "123456", which is complete and
    // confirmed at once.
    const typed = text.replace(/\D/g, "").slice(0, length);
    setCode(typed);
    if (typed.length === length) void confirm(typed);
  };

  // With "123" typed, three large dots and three small ones show. The real input is one
  // transparent pixel, so pressing the dots has to focus it. The dots are hidden from screen
  // readers, which meet the labelled input instead.
  return (
    <View className="flex-1 items-center gap-y-4 bg-background px-5 pt-10">
      <TextProximaSoft
        code="Verification code sent!"
        role="heading"
        fontSize={25}
        fontWeight="bold"
        textAlign="center"
      />
      <TextProximaSoft textAlign="center" className="text-muted-foreground">
        <TextI18n
          code="Enter the code we send via SMS to your registered phone number {phone}"
          params={{ phone: `+855${phone}` }}
        />
      </TextProximaSoft>
      <Pressable
        aria-hidden
        className="h-16 flex-row items-center gap-x-4"
        onPress={() => field.current?.focus()}
      >
        {Array.from({ length }, (_, index) => (
          <View key={index} className="size-6 items-center justify-center">
            {index < code.length ? (
              <Animated.View
                entering={ZoomIn.duration(200)}
                className="size-6 rounded-full bg-brand"
              />
            ) : (
              <View className="size-2.5 rounded-full bg-muted-foreground/40" />
            )}
          </View>
        ))}
      </Pressable>
      <TextInput
        ref={field}
        autoFocus
        value={code}
        onChangeText={type}
        aria-label={translate("otp_code")}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        caretHidden
        className="absolute size-px opacity-0"
      />
      <SubmitStatus
        isBusy={isBusy}
        error={error && "Invalid verification code"}
        clearError={clearError}
      />
    </View>
  );
}
