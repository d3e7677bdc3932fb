/*
 * Collects recipient, amount and note for a wallet transfer, prefilled from a scanned payload if
 * there is one, and has useTransfer check them. Once the check has come back, ConfirmTransfer
 * takes over with the password that is kept here, and calls reset after the money was sent. The
 * form reads its payload only when it mounts, so the key made from the payload is what gives a new
 * code fresh fields.
 */
import { useState } from "react";
import { Vibration, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { CambodianPhoneField } from "@/components/fields/CambodianPhoneField";
import { FormField } from "@/components/fields/FormField";
import { MoneyField } from "@/components/fields/MoneyField";
import { TextArea } from "@/components/fields/TextArea";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { readCambodianPhone } from "@/core/utils/cambodianPhone";
import { acceptAmount, toAmount } from "@/core/utils/money";

import { QuickAmounts } from "../parts/QuickAmounts";
import { ConfirmTransfer } from "./ConfirmTransfer";
import { useTransfer } from "./useTransfer";

const amounts = [5, 10, 15, 20];
const smallest = 1;

/** The text fields of a payment code. Anybody can make one, so the rest of it counts for nothing. */
function readPayload(payload: unknown) {
  // Object() turns null and undefined into an empty object and wraps plain values, so
  // destructuring works for whatever was scanned: 7 has neither a phone nor an amount, and both
  // fields start empty.
  const { phone, amount } = Object(payload) as Record<string, unknown>;
  // Each field is judged on its own. With { phone: 12345678, amount: "3" } the phone stays empty
  // because it isn't text, while the amount is still filled in.
  return {
    phone: typeof phone === "string" ? readCambodianPhone(phone) : "",
    amount: (typeof amount === "string" && acceptAmount(amount)) || "",
  };
}

export default function TransferScreen({ route: { params } }: ScreenProps<"TransferScreen">) {
  const payload = params?.payload;
  // Another code begins another transfer.
  return <TransferForm key={JSON.stringify(payload)} payload={payload} />;
}

/** Sends money to somebody else's wallet, whom their phone number names. */
function TransferForm({ payload }: { payload: unknown }) {
  const [scanned] = useState(() => readPayload(payload));
  const [phone, setPhone] = useState(scanned.phone);
  const [amount, setAmount] = useState(scanned.amount);
  const [note, setNote] = useState("");
  const [password, setPassword] = useState("");
  const transfer = useTransfer();

  // A 0 and at least seven more digits: "098765432" passes, "98765432" doesn't. The request drops
  // the leading zeros and sends "98765432" beside the country code.
  const isPhone = /^0\d{7,}$/.test(phone);
  // An amount of 0.5 is marked as invalid in the field and blocks the button. An amount of 0
  // blocks the button only, so that an untouched form shows no error.
  const isAmount = toAmount(amount) >= smallest;

  function changePhone(next: string) {
    setPhone(next);
    // The password was typed for another recipient.
    setPassword("");
  }

  // Runs once the person leaves the success view. close() clears both `checked` and `result`,
  // which hides the dialog, and the emptied fields disable the button, so another tap can't start
  // the same transfer again.
  function reset() {
    transfer.close();
    setPhone("");
    setAmount("");
    setNote("");
    setPassword("");
  }

  return (
    <View className="flex-1 bg-background">
      <FormPage contentContainerClassName="gap-4 p-4">
        <TextProximaSoft
          role="heading"
          code="transfer_to_friend"
          fontSize={18}
          className="font-bold"
        />
        <FormField label="phone_number">
          <CambodianPhoneField value={phone} onChange={changePhone} />
        </FormField>
        <FormField
          isRequired
          label="transfer_amount"
          error={!!toAmount(amount) && !isAmount && "invalid_amount"}
        >
          <MoneyField
            maxLength={6}
            value={amount}
            onChange={setAmount}
            onRefuse={() => Vibration.vibrate(2000)}
          />
        </FormField>
        <QuickAmounts amounts={amounts} onPress={setAmount} />
        <FormField label="transfer_note">
          <TextArea
            maxLength={200}
            placeholder="transfer_note"
            value={note}
            onChangeText={setNote}
          />
        </FormField>
      </FormPage>
      <BottomBar>
        <Button
          title="send_now"
          tone="brand"
          disabled={!isPhone || !isAmount}
          onPress={() =>
            void transfer.check({
              amount: String(toAmount(amount)),
              phone: phone.replace(/^0+/, ""),
              provider: "users",
              country_code: "+855",
              description: note,
            })
          }
        />
      </BottomBar>
      <SubmitStatus {...transfer.checking} />
      <ConfirmTransfer
        transfer={transfer}
        password={password}
        onPassword={setPassword}
        onDone={reset}
      />
    </View>
  );
}
