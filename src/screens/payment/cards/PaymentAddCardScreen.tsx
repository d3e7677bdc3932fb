/*
 * Keeps what is typed as strings in local state, sends it through `PaymentApi.requestAddMPGS` and
 * then gives its place to the bank's page. The answer travels on as `data` beside the params that
 * this screen was given, so `nextScreen` and the callbacks reach the screen that uses them. The
 * button follows the fields, so emptying one of them is enough to block it.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { FormPage } from "@/components/layout/FormPage";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useDelay } from "@/core/hooks/useDelay";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import { PaymentApi } from "../shared/PaymentApi";
import { CardNumberField, digitsOf } from "./CardNumberField";

/** Takes a card's numbers, which the bank confirms on a page of its own. */
export default function PaymentAddCardScreen({
  route: { params = {} },
}: ScreenProps<"PaymentAddCardScreen">) {
  const screen = useOwnScreen();
  const translate = useTranslate();
  const delay = useDelay();
  const { submit, ...status } = useSubmit();
  const [cardNumber, setCardNumber] = useState("");
  const [month, setMonth] = useState("");
  const [year, setYear] = useState("");
  const [cvc, setCvc] = useState("");

  // Lengths are all that is checked here. The card number is measured as the field holds it, while
  // `save` sends `digitsOf` it.
  const isComplete =
    cardNumber.length > 10 && cvc.length === 3 && month.length === 2 && year.length === 2;

  // Without an answer the fields stay as they were typed, so the same card can be sent again.
  async function save() {
    const data = await submit(() =>
      PaymentApi.requestAddMPGS({
        cvc,
        card_number: digitsOf(cardNumber),
        expiration_month: month,
        expiration_year: year,
      }),
    );
    if (!data) return;
    // At once: another press would send the card again.
    setCvc("");
    await delay(700);
    // The person may have moved on during the wait, so the screen is only replaced once it is on
    // top. Replacing it also means that going back from the bank's page doesn't lead to a form
    // without its CVC.
    if (await screen.untilOnTop())
      screen.replace("PaymentAddCarVeificationScreen", { ...params, data });
  }

  return (
    <FormPage className="flex-1 bg-background" contentContainerClassName="gap-5 p-4">
      <FormField label="card_number">
        <CardNumberField
          value={cardNumber}
          onChange={setCardNumber}
          maxLength={25}
          placeholder={translate("card_number")}
        />
      </FormField>
      <View className="flex-row items-end gap-5">
        <FormField label="expire" className="flex-3">
          <View className="flex-row items-center gap-2">
            <ShortNumber value={month} onChange={setMonth} placeholder="MM" length={2} />
            <TextProximaSoft fontSize={20}>/</TextProximaSoft>
            <ShortNumber value={year} onChange={setYear} placeholder="YY" length={2} />
          </View>
        </FormField>
        <FormField label={"CVC" as string} className="flex-2">
          <ShortNumber value={cvc} onChange={setCvc} placeholder="CVC" length={3} />
        </FormField>
      </View>
      <Button title="continue" tone="brand" disabled={!isComplete} onPress={() => void save()} />
      <SubmitStatus {...status} />
    </FormPage>
  );
}

interface ShortNumberProps {
  value: string;
  onChange(digits: string): void;
  placeholder: string;
  /**
   * The most digits that are kept. `isComplete` asks for exactly these lengths, so a change here
   * needs one there.
   */
  length: number;
}

/**
 * Filters before it cuts: with a length of 2, "1a23" becomes "12", where cutting first would leave
 * just "1".
 */
const ShortNumber = ({ value, onChange, placeholder, length }: ShortNumberProps) => (
  <View className="flex-1">
    <Input
      value={value}
      onChangeText={(text) => onChange(digitsOf(text).slice(0, length))}
      placeholder={placeholder}
      showClearButton={false}
      wrapperStyle={{ margin: 0 }}
      inputProps={{ "aria-label": placeholder, keyboardType: "number-pad" }}
    />
  </View>
);
