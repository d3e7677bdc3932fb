/*
 * Links an account in three requests, with the state deciding which comes next. The button first
 * asks for a code, which brings a token. While isVerifying is set, the same button checks the code
 * against that token and receives the accounts. The sheet then takes the choice, and the
 * confirmation sends it with the same token. All requests go through one submit, whose status is
 * shown at the bottom, and a step that yields nothing leaves the state as it was for another try.
 */
import { useState } from "react";
import { View } from "react-native";
import { string, type } from "superstruct";

import { Button } from "@/components/buttons/Button";
import { CodeInput } from "@/components/fields/CodeInput";
import { FormField } from "@/components/fields/FormField";
import { FormPage } from "@/components/layout/FormPage";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { listOf, parse } from "@/core/api/answers";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import { delay } from "@/core/utils/CoreUtils";

import { PaymentApi } from "../shared/PaymentApi";
import { type AMKAccount, AMKAccountSheet } from "./AMKAccountSheet";
import { CardNumberField, digitsOf } from "./CardNumberField";
import { useTimer } from "./useTimer";

/**
 * Requires a token that is a string. Other fields in the answer are allowed.
 */
const tokenAnswer = type({ token: string() });

/** Links the account behind a card: by the card's number, a one-time code, and a choice of accounts. */
export default function AddAMKCardScreen() {
  const translate = useTranslate();
  const close = useCloseScreen();
  const { submit, ...status } = useSubmit();
  const { count, isTimerStarted, startTimer, stopTimer } = useTimer();
  // Kept as it is displayed: 16 digits and 3 spaces make the 19 characters that enable the button.
  // The spaces are stripped before sending.
  const [cardNumber, setCardNumber] = useState("");
  const [code, setCode] = useState("");
  /** From the sending of the code to its check. */
  const [isVerifying, setIsVerifying] = useState(false);
  // Comes from the latest sending of a code and is needed by resend, check and confirmation alike.
  const [token, setToken] = useState("");
  const [accounts, setAccounts] = useState<AMKAccount[]>([]);
  const [isChoosing, setIsChoosing] = useState(false);

  // Takes the request as a function, because the first sending and a resend differ only in that.
  // Both answer with a token, which replaces the previous one.
  async function sendCode(request: () => Promise<unknown>) {
    const answer = await submit(async () => parse(tokenAnswer, await request()));
    // After a failure the old token, code and step stay, and the timer isn't started.
    if (!answer) return;
    setToken(answer.token);
    // A code typed earlier belongs to the previous sending.
    setCode("");
    setIsVerifying(true);
    startTimer();
  }

  async function verify() {
    stopTimer();
    const found = await submit(async () =>
      listOf<AMKAccount>(await PaymentApi.verifyAMKOtp({ token, otp: code })),
    );
    // An empty list is truthy and passes here. Only a failed request stops, which keeps the code
    // field open for another attempt.
    if (!found) return;
    setIsVerifying(false);
    setAccounts(found);
    // Without any account the sheet stays shut. As isVerifying is already false, the next press
    // asks for a new code.
    setIsChoosing(found.length > 0);
  }

  async function confirm(account_token: string) {
    // Closes the sheet before the request, so a failure leaves the person on the form, where the
    // button starts over with a new code.
    setIsChoosing(false);
    const isLinked = await submit(async () => {
      // Another press would ask for a new code while the sheet still slides away.
      await delay(700);
      return PaymentApi.confirmAMKAccount({ token, account_token });
    });
    // The screen closes only on a truthy answer.
    if (isLinked) close();
  }

  const goOn = () =>
    isVerifying
      ? verify()
      : sendCode(() => PaymentApi.addAMKCard({ card_number: digitsOf(cardNumber) }));

  return (
    <FormPage className="flex-1 bg-background" contentContainerClassName="gap-5 p-4">
      <FormField label="card_number">
        <CardNumberField
          value={cardNumber}
          onChange={(text) => {
            // Any edit drops back to the first step and hides the code field, so the next press
            // sends the new number instead of checking the old code.
            setCardNumber(text);
            // The code belongs to the number that it was asked for.
            setIsVerifying(false);
          }}
          maxLength={19}
          placeholder="xxxx xxxx xxxx xxxx"
        />
      </FormField>
      {isVerifying && (
        <View className="gap-2">
          <FormField label="enter_otp">
            <CodeInput
              value={code}
              onChangeText={(text) => setCode(text.slice(0, 6))}
              placeholder={translate("enter_otp_verification")}
              inputProps={{ autoFocus: true }}
            />
          </FormField>
          {isTimerStarted ? (
            <TextProximaSoft className="text-muted-foreground">
              {`${translate("resend_verify_code_in")} ${count}`}
            </TextProximaSoft>
          ) : (
            <TextProximaSoft
              role="link"
              code="resend"
              className="self-start py-2 text-info"
              onPress={() => void sendCode(() => PaymentApi.resendOtp({ token }))}
            />
          )}
        </View>
      )}
      <Button
        title="continue"
        tone="brand"
        disabled={cardNumber.length < 19}
        onPress={() => void goOn()}
      />
      <AMKAccountSheet
        open={isChoosing}
        accounts={accounts}
        onConfirm={(account) => void confirm(account)}
        onClose={() => setIsChoosing(false)}
      />
      <SubmitStatus {...status} />
    </FormPage>
  );
}
