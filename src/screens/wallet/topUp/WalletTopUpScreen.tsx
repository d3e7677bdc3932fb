/*
 * Runs a wallet top-up from the form to the success message. The person enters an amount and picks
 * a provider, and `useTopUp` then carries the purchase through preparation, confirmation and
 * payment. The form's fields live in this screen, while the progress lives in that hook, whose
 * flags decide which overlay is open. Leaving after a payment goes through `leave`, which closes
 * the success message before the screen.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { MoneyField } from "@/components/fields/MoneyField";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { ListRow } from "@/components/lists/ListRow";
import { LoadError } from "@/components/lists/LoadError";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentProvider } from "@/core/api/payments";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useDelay } from "@/core/hooks/useDelay";
import { useTranslate } from "@/core/i18n/useTranslate";
import { toAmount } from "@/core/utils/money";
import { PaymentMethodContainer } from "@/screens/payment/shared/ways/PaymentMethodContainer";
import { SelectOnlinePaymentOption } from "@/screens/payment/shared/ways/SelectOnlinePaymentOption";

import { QuickAmounts } from "../parts/QuickAmounts";
import { SuccessfulModal } from "../parts/SuccessfulModal";
import { ConfirmTopUp } from "./ConfirmTopUp";
import { usePaymentProviderListApi } from "./usePaymentProviderListApi";
import { useTopUp } from "./useTopUp";

/**
 * Whole numbers of at most six digits, as the field above them takes no decimals and has that
 * length limit.
 */
const amounts = [5, 10, 20, 50, 100];

/** Adds money to the wallet through a gateway. */
export default function WalletTopUpScreen() {
  const translate = useTranslate();
  const close = useCloseScreen();
  const delay = useDelay();
  // Held as text so that the field can be empty, which also keeps the pay button disabled. The
  // field and the quick amounts both write to it, so pressing `$ 20` replaces what was typed with
  // "20".
  const [amount, setAmount] = useState("");
  // Undefined until one is picked, and set back to that by `handleSetCardPayment`. The row's label
  // follows it, from "choose" to "change".
  const [provider, setProvider] = useState<PaymentProvider>();
  const [isChoosing, setIsChoosing] = useState(false);
  // The error takes the place of the row only when there is no data, so a failed refetch leaves a
  // list that was already loaded in use.
  const providers = usePaymentProviderListApi({ type: "topup" });
  // `prepare` gets the amount and provider from the pay button. After that the overlays read the
  // hook alone: `purchase` fills the confirmation sheet, `isPaying` shows the loading modal and
  // `paid` opens the success message.
  const topUp = useTopUp();

  async function leave() {
    // Emptying `paid` is what hides the success message, so it has to come before the wait.
    topUp.clearPaid();
    // Gives the message time to slide away. Closing the screen at once would take it down while
    // its modal is still on show.
    await delay(500);
    close();
  }

  // The pay button is disabled without an amount or a provider, and its handler tests `provider`
  // once more because the type still allows undefined there. The amount goes through `toAmount`
  // and back to text before it is sent. The overlays stand outside the form page, so they do not
  // scroll with it.
  return (
    <View className="flex-1 bg-background">
      <FormPage contentContainerClassName="gap-4 p-4">
        <TextProximaSoft code="wallet_top_up_msg" fontSize={16} />
        <MoneyField
          autoFocus
          decimals={0}
          maxLength={6}
          value={amount}
          placeholder={translate("amount_to_top_up")}
          onChange={setAmount}
        />
        <QuickAmounts amounts={amounts} onPress={setAmount} />
        <TextProximaSoft
          role="heading"
          code="Select_payment_provider"
          fontSize={16}
          className="mt-2 font-bold"
        />
        {providers.error && !providers.data ? (
          <View className="-mx-4">
            <TextProximaSoft
              code="msg_failed_to_load_payment_providers"
              className="px-4 text-destructive"
            />
            <LoadError isInline error={providers.error} onRetry={() => void providers.refetch()} />
          </View>
        ) : (
          <ListRow
            icon="card-outline"
            title="online_payment"
            right={provider ? "change" : "choose"}
            className="px-0"
            isBusy={providers.isPending}
            onPress={() => setIsChoosing(true)}
          />
        )}
        <PaymentMethodContainer
          onlinePayment={provider}
          handleSetCardPayment={() => setProvider(undefined)}
        />
      </FormPage>
      <BottomBar>
        <Button
          title="proceed_to_pay"
          tone="brand"
          labelClassName="uppercase"
          disabled={!amount || !provider}
          loading={topUp.preparation.isBusy}
          onPress={() => provider && void topUp.prepare(String(toAmount(amount)), provider)}
        />
      </BottomBar>

      <SelectOnlinePaymentOption
        visible={isChoosing}
        hideCardPayment
        onlinePaymentOptions={providers.data}
        onOnlinePaymentPress={setProvider}
        onRequestClose={() => setIsChoosing(false)}
      />
      <ConfirmTopUp
        open={topUp.isConfirming}
        purchase={topUp.purchase}
        onConfirm={topUp.confirm}
        onClose={topUp.stopConfirming}
      />
      <SubmitStatus {...topUp.preparation} />
      <LoadingModal visible={topUp.isPaying} />
      <SuccessfulModal
        visible={!!topUp.paid}
        desriptions={translate("you_have_successfully_recharged_xx_to_your_wallet", {
          xx: topUp.paid?.amount,
        })}
        onRequestClose={() => void leave()}
      />
    </View>
  );
}
