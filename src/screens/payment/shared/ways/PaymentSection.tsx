/*
 * Lets a form's payment method be chosen from saved cards, the wallet or a sheet with further
 * ways. The form owns the choice: it comes in as `value`, and each pick goes out through
 * `onChange`. The only state kept here is whether the sheet is open.
 */
import { type ComponentProps, useState } from "react";
import { View } from "react-native";

import { ListRow } from "@/components/lists/ListRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { useTranslate } from "@/core/i18n/useTranslate";

import { PaymentMethodContainer } from "./PaymentMethodContainer";
import { cardOf, providerOf, type WayToPay } from "./wayToPay";
import { WayToPaySheets } from "./WayToPaySheets";

/**
 * These props go on to the sheets untouched. They are spread first there, so the ones set by this
 * component win.
 */
type Props = Pick<
  ComponentProps<typeof WayToPaySheets>,
  "service" | "nextScreen" | "onLinked" | "pause" | "onAddElsewhere"
> & {
  value?: WayToPay;
  /**
   * Called without a way when the box of the chosen method is pressed, which takes the choice
   * back.
   */
  onChange(way?: WayToPay): void;
  providers?: PaymentProvider[] | null;
  cards?: PaymentCard[] | null;
  /** The wallet's balance, as it is shown; only where it may pay and holds enough. */
  walletBalance?: string;
  /** A new card or account can be added in the sheet only. */
  hideAddPaymentMethod?: boolean;
};

/** How a form is paid: what is chosen, the saved ways, the wallet, and the sheets behind them. */
export function PaymentSection({
  value,
  onChange,
  providers,
  cards,
  walletBalance,
  hideAddPaymentMethod,
  ...sheets
}: Props) {
  const translate = useTranslate();
  // Two rows open the sheet: the one for online payment, and the one for adding a method in the
  // list of saved cards. The sheets get the setter too, to report their own changes.
  const [isChoosing, setIsChoosing] = useState(false);
  // Both are worked out from `value` on every render, so they can't drift from what the form
  // holds.
  const card = cardOf(value);
  const provider = providerOf(value);
  // The container below is only told of a card or a gateway, so the wallet's row has to mark
  // itself as chosen.
  const isWallet = value?.type === "wallet";

  return (
    <View className="gap-3">
      <TextProximaSoft role="heading" code="payment_method" fontSize={16} className="font-bold" />
      <ListRow
        icon="card-outline"
        title="online_payment"
        right={card || provider ? "change" : "choose"}
        className="px-0"
        onPress={() => setIsChoosing(true)}
      />
      <PaymentMethodContainer
        cardPayment={card}
        onlinePayment={provider}
        cofEnabled
        hideAddPaymentMethod={hideAddPaymentMethod}
        cards={cards ?? []}
        handleSetCardPayment={(chosen) =>
          chosen ? onChange({ type: "card", card: chosen }) : onChange(undefined)
        }
        handleAddPaymentMethodPress={() => setIsChoosing(true)}
      />
      {walletBalance !== undefined && (
        <ListRow
          isChosen={isWallet}
          icon="wallet-outline"
          title="wallet"
          description={`${translate("balance")}: ${walletBalance}`}
          right="circle"
          className="px-0"
          onPress={() => onChange({ type: "wallet" })}
        />
      )}
      <WayToPaySheets
        {...sheets}
        visible={isChoosing}
        onVisible={setIsChoosing}
        cardOptions={cards ?? []}
        cardValue={card}
        onlinePaymentOptions={providers ?? []}
        onCardPress={(chosen) => onChange({ type: "card", card: chosen })}
        onOnlinePaymentPress={(chosen) => onChange({ type: "online", provider: chosen })}
      />
    </View>
  );
}
