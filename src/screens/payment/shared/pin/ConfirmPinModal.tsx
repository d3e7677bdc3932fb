/*
 * Shows a full-screen prompt and hands on a PIN only after the server has verified it. The
 * prompt's body is mounted only while visible, so each opening starts with an empty field and no
 * error. The PIN is typed or comes from `askForKeptPin`, and both ways end in `confirm`. A PIN
 * that doesn't pass leaves the prompt open for typing.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CloseButton } from "@/components/buttons/CloseButton";
import { PinField } from "@/components/fields/PinField";
import { Modal } from "@/components/overlays/Modal";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useSubmit } from "@/core/hooks/useSubmit";
import { navigationRef } from "@/core/navigation";

import { PaymentApi } from "../PaymentApi";
import { AlertSetPin } from "./AlertSetPin";
import { askForKeptPin } from "./askForKeptPin";
import { useGivingWay } from "./useGivingWay";
import { usePaymentPinIsSetApi } from "./usePaymentPinIsSetApi";

interface Props {
  visible: boolean;
  /** Gets the PIN once the server has accepted it. */
  onConfirm(pin: string): void;
  onClose(): void;
  /**
   * Falls back to 4. `PinField` gets it, and its completion sends the PIN without a button.
   */
  length?: number;
  message?: string;
  /** Lets a fingerprint or a face fill in the PIN that is kept for that. */
  readFromBiometry?: boolean;
}

/** Asks for the payment PIN. Its opener shows and hides it. */
export function ConfirmPinModal({ visible, ...props }: Props) {
  useGivingWay(visible, props.onClose);
  return (
    <Modal
      visible={visible}
      animationType="fade"
      statusBarTranslucent
      onRequestClose={props.onClose}
      aria-label="PIN"
    >
      {visible && <PinPrompt {...props} />}
    </Modal>
  );
}

function PinPrompt({
  onConfirm,
  onClose,
  length = 4,
  message,
  readFromBiometry = false,
}: Omit<Props, "visible">) {
  const insets = useSafeAreaInsets();
  const { submit, ...status } = useSubmit();
  // Holds only what is typed: a kept PIN goes straight to `confirm` and never shows in the field.
  const [pin, setPin] = useState("");
  // With biometry the field stays away until the kept PIN is missing or fails to pass.
  const [isTyping, setIsTyping] = useState(!readFromBiometry);
  const [isRefused, setIsRefused] = useState(false);
  const pinCheck = usePaymentPinIsSetApi();
  // Only a settled `false` counts. While loading, after an error or during a refetch the PIN is
  // asked for, so an old `false` can't send someone who has just set a PIN to set it again.
  const hasNoPin = pinCheck.data === false && !pinCheck.isFetching;

  const confirm = async (complete: string) => {
    setIsRefused(false);
    const isRight = await submit(() => PaymentApi.pinVerify({ pin: complete }));
    if (isRight) return onConfirm(complete);
    // Only `false` means a wrong PIN. Without a verdict, the message about an incorrect PIN stays
    // away.
    setIsRefused(isRight === false);
    // The PIN that is kept for a fingerprint may be wrong: then the person types.
    setIsTyping(true);
  };

  const fill = useEffectEvent((kept: string | undefined) => {
    if (kept) void confirm(kept);
    else setIsTyping(true);
  });
  useEffect(() => {
    if (!readFromBiometry) return;
    // A kept PIN that arrives after the prompt has closed is dropped, or it would still be
    // confirmed.
    let isOpen = true;
    void askForKeptPin().then((kept) => isOpen && fill(kept));
    return () => void (isOpen = false);
  }, [readFromBiometry]);

  return (
    <View className="flex-1 bg-background" style={{ paddingTop: insets.top }}>
      <CloseButton className="self-start" size={28} onPress={onClose} />
      <View className="w-full max-w-96 gap-2 self-center px-4 pt-6">
        {!hasNoPin && (
          <TextProximaSoft
            code="pin_confirmation"
            role="heading"
            fontSize={20}
            className="text-center font-bold"
          />
        )}
        {message && (
          <TextProximaSoft className="text-center text-muted-foreground">{message}</TextProximaSoft>
        )}
        {hasNoPin && (
          <AlertSetPin
            onPress={() => {
              // Closing comes first: `PinHost` then has nobody waiting when the route changes, and
              // shows no toast about a payment that wasn't made.
              onClose();
              navigationRef.navigate("PaymentMethodSetPinScreen");
            }}
          />
        )}
        {isTyping && !hasNoPin && (
          <PinField
            value={pin}
            onChange={(typed) => !status.isBusy && setPin(typed)}
            onComplete={confirm}
            length={length}
            autoFocus
          />
        )}
        {isRefused && (
          <TextProximaSoft
            code="msg_incorrect_pin"
            role="alert"
            className="text-center text-destructive"
          />
        )}
      </View>
      <SubmitStatus {...status} position="BOTTOM" duration={7000} />
    </View>
  );
}
