/*
 * Collects a bank and an amount and hands them to the shared payment flow as a withdrawal request.
 * The bank is worked out at each render from the list and the chosen slug, and both the row and
 * the picker show the result. After success the person confirms a message, and then the history
 * takes over.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { MoneyField } from "@/components/fields/MoneyField";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { ListRow } from "@/components/lists/ListRow";
import { LoadError } from "@/components/lists/LoadError";
import { inform } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useUserInfo } from "@/core/user/useUserInfo";
import { toAmount } from "@/core/utils/money";
import { usePayment } from "@/screens/payment/shared/usePayment";
import type { useQueryCurrentBalance } from "@/screens/payment/shared/walletBalance";

import { WalletApi } from "../shared/WalletApi";
import type { UserBank } from "./BankApis";
import { SelectBankModal } from "./SelectBankModal";

interface Props {
  /**
   * The whole query, not just the balance, so that a failed first load can be shown and retried in
   * place.
   */
  wallet: ReturnType<typeof useQueryCurrentBalance>;
  banks: UserBank[];
  /** Takes the form's place with the list of requests. */
  showHistory(): void;
}

/** Asks for a part of the wallet's money, to a bank account of the person. */
export function WithdrawalForm({ wallet, banks, showHistory }: Props) {
  const translate = useTranslate();
  const navigation = useNavigation();
  const currency = useUserInfo()?.currency ?? "USD";
  const { pay, isPaying } = usePayment();
  // Kept as typed text and turned into a number only when needed.
  const [amount, setAmount] = useState("");
  // Only the slug is kept, so name and account number come from the current list after a refetch.
  const [slug, setSlug] = useState<string>();
  const [isChoosing, setIsChoosing] = useState(false);

  const numbered = banks.filter(({ account_number }) => account_number);
  // A single bank with a number is taken without asking. With two or more, nothing is chosen until
  // the person picks one, and a pick that drops out of the numbered list counts as none, which
  // disables the button.
  const bank = numbered.length === 1 ? numbered[0] : numbered.find((one) => one.slug === slug);

  function handleSubmitPress() {
    if (!bank) return;
    // Built once, so the price, the draft and the body sent agree: "12,5" typed becomes "12.5" in
    // all three.
    const request = { amount: String(toAmount(amount)), bank: bank.slug };
    void pay({
      form: "wallet-withdrawal",
      name: bank.name ?? "bank_account",
      price: request.amount,
      draft: request,
      method: { type: "direct" },
      // The key comes from the payment flow and goes out with the request.
      create: ({ key }) => WalletApi.requestWithdrawal(request, key),
      idOf: () => undefined,
      isPaid: null,
      pause: 500,
      // Waits until the message is dismissed; going to the history sooner would replace the screen
      // under it.
      async onPaid({ message }) {
        await inform({ title: "success", text: message });
        showHistory();
      },
      showRecords: showHistory,
    });
  }

  // The longest amount allowed, 9999.99, is exactly the 7 characters the field takes. The picker
  // offers numbered banks only; with 3 banks of which 2 have a number, it also gets the row that
  // leads to setting up the third.
  return (
    <View className="flex-1">
      <FormPage contentContainerClassName="gap-4 p-4">
        <View className="gap-1">
          <TextProximaSoft
            role="heading"
            code="request_withdrawal"
            fontSize={20}
            className="font-bold"
          />
          <Paragraph code="msg_withdrawal_credit_notice" className="text-muted-foreground" />
        </View>
        <ListRow
          icon="business-outline"
          title={bank?.name ?? "select_bank_name"}
          description={bank && `${translate("bank_account")}: ${bank.account_number}`}
          right="chevron"
          className="rounded-xl border border-border bg-card"
          onPress={() => setIsChoosing(true)}
        />
        <FormField label="amount">
          <MoneyField value={amount} max={9999.99} maxLength={7} onChange={setAmount} />
        </FormField>
        {wallet.isLoadingError ? (
          <LoadError isInline error={wallet.error} onRetry={() => void wallet.refetch()} />
        ) : (
          <TextProximaSoft>
            {`${translate("your_balance")}: `}
            <TextProximaSoft className="font-bold text-destructive">
              {`${wallet.data?.balance ?? ""} ${currency}`}
            </TextProximaSoft>
          </TextProximaSoft>
        )}
      </FormPage>
      <BottomBar>
        <Button
          title="submit"
          tone="brand"
          disabled={!bank || !toAmount(amount)}
          loading={isPaying}
          onPress={handleSubmitPress}
        />
      </BottomBar>
      <LoadingModal visible={isPaying} />
      <SelectBankModal
        open={isChoosing}
        banks={numbered}
        chosen={bank}
        onSelect={(chosen) => setSlug(chosen.slug)}
        onClose={() => setIsChoosing(false)}
        onSetUp={
          numbered.length < banks.length
            ? () => navigation.navigate("SetBankInfoScreen")
            : undefined
        }
      />
    </View>
  );
}
