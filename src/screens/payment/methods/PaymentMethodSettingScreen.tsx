/*
 * Leads to the form for the PIN and, where the device supports it, switches filling it in by
 * biometry on or off. Switching on takes two steps in a fixed order: the PIN is verified, then the
 * person authenticates, and only after both is the PIN handed to `useTouchId`. Switching off asks
 * for neither and calls the same setter without a PIN.
 */
import { useState } from "react";
import { ScrollView } from "react-native";

import { Toggle } from "@/components/fields/Toggle";
import { ListRow } from "@/components/lists/ListRow";
import { showFailure, showToast } from "@/components/overlays/feedback";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";

import { PaymentApi } from "../shared/PaymentApi";
import { ConfirmPinModal } from "../shared/pin/ConfirmPinModal";
import { usePaymentPinIsSetApi } from "../shared/pin/usePaymentPinIsSetApi";
import { useTouchId } from "../shared/pin/useTouchId";

/** The payment PIN, and whether a fingerprint or a face may fill it in. */
export default function PaymentMethodSettingScreen({
  navigation,
}: ScreenProps<"PaymentMethodSettingScreen">) {
  const { data: hasPin } = usePaymentPinIsSetApi();
  const { suported, isFaceIdSupported, payWithBiometryPIN, setPayWithBiometryPIN, authenticate } =
    useTouchId();
  // Only opens the question for the PIN. The toggle follows `payWithBiometryPIN`, so closing the
  // question leaves it off.
  const [isAsking, setIsAsking] = useState(false);
  const biometryTitle = isFaceIdSupported ? "enable_face_id" : "enable_touch_id";

  // A wrong PIN gives a toast and a thrown failure is shown, but a declined prompt ends without a
  // message. In none of these is the setter reached with a PIN, unless the setter itself is what
  // fails.
  async function handleEnableTouchId(pin: string) {
    setIsAsking(false);
    try {
      if (!(await PaymentApi.pinVerify({ pin })))
        return showToast({ text: "msg_incorrect_pin", type: "error" });
      // Leaves half a second, on top of the verification, between hiding the modal and the
      // system's prompt.
      await delay(500);
      if (await authenticate("Allow Zorvik enable Face ID for Card payment"))
        await setPayWithBiometryPIN(pin);
    } catch (failure) {
      showFailure(failure);
    }
  }

  return (
    <ScrollView className="flex-1 bg-background" contentContainerClassName="py-4">
      <TextProximaSoft
        role="heading"
        code="payment_method_preferences"
        fontSize={24}
        className="px-4 pb-4 font-bold"
      />
      <ListRow
        icon="keypad-outline"
        title={hasPin ? "update_pin" : "set_pin"}
        right="chevron"
        onPress={() => navigation.navigate("PaymentMethodSetPinScreen")}
      />
      {suported && (
        <ListRow
          icon={isFaceIdSupported ? "scan-outline" : "finger-print-outline"}
          title={biometryTitle}
          right={
            <Toggle
              label={biometryTitle}
              isOn={!!payWithBiometryPIN}
              onChange={(isOn) => (isOn ? setIsAsking(true) : void setPayWithBiometryPIN())}
            />
          }
        />
      )}
      <ConfirmPinModal
        visible={isAsking}
        onConfirm={(pin) => void handleEnableTouchId(pin)}
        onClose={() => setIsAsking(false)}
      />
    </ScrollView>
  );
}
