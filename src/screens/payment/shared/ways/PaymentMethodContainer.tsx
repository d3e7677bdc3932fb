/*
 * Shows either the one chosen method or a list of saved cards with a row for adding another. It
 * holds no choice itself: presses go to the caller, whose new props then switch between the two
 * views.
 */
import { View } from "react-native";

import { ListRow } from "@/components/lists/ListRow";
import { Icon } from "@/components/pictures/Icon";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { isSet } from "@/core/utils/flags";

import { PaymentBox } from "./PaymentBox";

interface Props {
  cardPayment?: PaymentCard | null;
  onlinePayment?: PaymentProvider | null;
  /** Saved methods may be listed. */
  cofEnabled?: boolean;
  cards?: PaymentCard[];
  hideAddPaymentMethod?: boolean;
  /** Without a card the person wants to change the chosen method. */
  handleSetCardPayment?(card?: PaymentCard): void;
  handleAddPaymentMethodPress?(): void;
}

/** The chosen way to pay on a form, or the saved ones to pick from. */
export function PaymentMethodContainer({
  cardPayment,
  onlinePayment,
  cofEnabled,
  cards = [],
  hideAddPaymentMethod,
  handleSetCardPayment,
  handleAddPaymentMethodPress,
}: Props) {
  // A choice hides the list, whatever `cofEnabled` says. Pressing the box calls the handler with
  // no card, and only a card gets the check mark.
  if (cardPayment || onlinePayment)
    return (
      <PaymentBox
        isChosen
        card={cardPayment}
        provider={onlinePayment}
        right={
          cardPayment && <Icon set="Ionicons" name="checkmark" size={22} className="text-brand" />
        }
        onPress={() => handleSetCardPayment?.()}
      />
    );
  // This counts disabled cards too: with two cards, both disabled, no card is listed but the row
  // for adding one still shows.
  if (!cofEnabled || !cards.length) return null;
  return (
    <View className="gap-2">
      {cards
        .filter(({ disabled }) => !isSet(disabled))
        .map((card) => (
          <PaymentBox key={card.id} card={card} onPress={() => handleSetCardPayment?.(card)} />
        ))}
      {!hideAddPaymentMethod && (
        <ListRow
          icon="add"
          title="add_bank_or_card"
          className="px-0"
          onPress={() => handleAddPaymentMethodPress?.()}
        />
      )}
    </View>
  );
}
