/*
 * Sends a typed or pasted gift card code to PrizeApi and leaves the screen once there is an
 * answer. The trimmed text is held in state, and claim posts it through submit, which also
 * supplies the busy flag and the error shown at the field. A request whose answer got lost takes a
 * path of its own, offering the list of cards instead of an error.
 */
import { useState } from "react";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { FormPage } from "@/components/layout/FormPage";
import { confirm, inform } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { isLost } from "@/core/api/refusals";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";

import { PrizeApi } from "./PrizeApi";

/** Takes the code of a card that somebody has given. */
export default function GiftCardClaimWithCodeScreen() {
  const screen = useOwnScreen();
  const translate = useTranslate();
  const { submit, isBusy, error, clearError } = useSubmit();
  const [code, setCode] = useState("");

  /** The code doesn't say whether it was taken: a second try would call it wrong. */
  async function lookAtCards(failure: unknown) {
    // Any other failure goes back to submit. Swallowing it here would end the claim with no error
    // at the field.
    if (!isLost(failure)) throw failure;
    if (await confirm({ text: "msg_answer_lost", action: "gift_card" }))
      screen.returnTo("GiftCardScreen");
  }

  async function claim() {
    const answer = await submit(() => PrizeApi.applyGiftCard(code).catch(lookAtCards));
    // Also stops after a lost answer: lookAtCards then resolves to undefined, so no success is
    // announced.
    if (!answer) return;
    await inform({ title: "success", text: answer.message });
    screen.returnTo("HomeScreen");
  }

  return (
    <FormPage className="flex-1 bg-background" contentContainerClassName="gap-5 p-4">
      <FormField label="gift_card_code" error={error}>
        <Input
          value={code}
          onChangeText={(text) => {
            // An error belongs to the code that was sent, so it goes with the first edit.
            clearError();
            // Codes are pasted with the blanks around them.
            setCode(text.trim());
          }}
          placeholder={translate("gift_card_code")}
          wrapperStyle={{ margin: 0 }}
          inputProps={{ autoCapitalize: "characters", autoCorrect: false }}
        />
      </FormField>
      <Button title="submit" tone="brand" disabled={!code} onPress={() => void claim()} />
      <LoadingModal visible={isBusy} />
    </FormPage>
  );
}
