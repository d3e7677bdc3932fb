/*
 * Waits for the check whether a PIN exists, then shows a form that asks for the old one only if
 * there is one. The same answer chooses between `pinUpdate` and `pinSet`. After a success the form
 * empties the new PIN, tells the person and closes. `onBack` hangs on the closing, so it is also
 * called when nothing was saved.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { PinField } from "@/components/fields/PinField";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { QueryView } from "@/components/lists/QueryView";
import { inform } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useOnClose } from "@/core/hooks/useOnClose";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { ScreenProps } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";

import { PaymentApi } from "../shared/PaymentApi";
import { pinIsSetQuery, usePaymentPinIsSetApi } from "../shared/pin/usePaymentPinIsSetApi";

/** Sets a payment PIN, or changes the one that there is, as soon as it is known which. */
export default function PaymentMethodSetPinScreen({
  route,
}: ScreenProps<"PaymentMethodSetPinScreen">) {
  const cache = useQueryClient();
  useOnClose(() => {
    // Not before: the form would ask for the PIN that was just set.
    void cache.invalidateQueries(pinIsSetQuery);
    route.params?.onBack?.();
  });
  return (
    <View className="flex-1 bg-background">
      <QueryView query={usePaymentPinIsSetApi()}>
        {(hasPin) => <PinForm hasPin={hasPin} />}
      </QueryView>
    </View>
  );
}

function PinForm({ hasPin }: { hasPin: boolean }) {
  const close = useCloseScreen();
  const { submit, ...status } = useSubmit();
  const [oldPin, setOldPin] = useState("");
  const [newPin, setNewPin] = useState("");
  const [confirmation, setConfirmation] = useState("");

  // Empty passes, because the field isn't shown without an existing PIN and `oldPin` then stays
  // empty. Once begun, it needs four characters.
  const isOldValid = !oldPin || oldPin.length === 4;
  const isNewValid = newPin.length === 4;
  // "4321" twice is confirmed, "432" twice isn't. Two empty fields aren't either, and `save`
  // relies on this to block the button.
  const isConfirmed = isNewValid && confirmation === newPin;

  // `find` is for a request whose answer was lost: if the new PIN verifies, it was saved, and `{}`
  // stands in for the answer. Undefined says that it wasn't found. The new PIN has to stay in
  // state until `submit` is through, as `find` still reads it.
  async function save() {
    const answer = await submit<{ message?: string }>(
      () =>
        hasPin
          ? PaymentApi.pinUpdate({
              new_pin: newPin,
              new_pin_confirmation: confirmation,
              old_pin: oldPin,
            })
          : PaymentApi.pinSet({ pin: newPin, pin_confirmation: confirmation }),
      { find: async () => ((await PaymentApi.pinVerify({ pin: newPin })) ? {} : undefined) },
    );
    // `{}` is truthy and passes, and having no `message` it gets the fallback text below. Without
    // any answer the fields keep their values for another try.
    if (!answer) return;
    // At once: another press would send it again.
    setNewPin("");
    setConfirmation("");
    await delay(700);
    // Awaited, so the screen doesn't close before the message is done with.
    await inform({ text: answer.message || "PIN was updated successfully" });
    close();
  }

  return (
    <>
      <FormPage contentContainerClassName="gap-5 p-4">
        {hasPin && (
          <FormField label="old_pin" error={!isOldValid && " "}>
            <PinField label="old_pin" value={oldPin} onChange={setOldPin} />
          </FormField>
        )}
        <FormField label="new_pin" error={!!newPin && !isNewValid && " "}>
          <PinField label="new_pin" value={newPin} onChange={setNewPin} />
        </FormField>
        <FormField label="new_pin_confirm" error={!!confirmation && !isConfirmed && " "}>
          <PinField label="new_pin_confirm" value={confirmation} onChange={setConfirmation} />
        </FormField>
      </FormPage>
      <BottomBar>
        <Button
          title="submit"
          tone="brand"
          disabled={!isOldValid || !isConfirmed}
          onPress={() => void save()}
        />
      </BottomBar>
      <SubmitStatus {...status} />
    </>
  );
}
