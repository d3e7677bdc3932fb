import type { ReactNode } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { ListRow } from "@/components/lists/ListRow";
import { Icon } from "@/components/pictures/Icon";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { cn } from "@/core/cn";

import { CardTexts, ProviderTexts } from "./MethodTexts";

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

interface BoxProps {
  isChosen?: boolean;
  onPress(): void;
  children: ReactNode;
}

const Box = ({ isChosen = false, onPress, children }: BoxProps) => (
  <TouchableOpacity
    role="button"
    className={cn("rounded-xl border p-3", isChosen ? "border-brand" : "border-border")}
    onPress={onPress}
  >
    {children}
  </TouchableOpacity>
);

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
  if (cardPayment)
    return (
      <Box isChosen onPress={() => handleSetCardPayment?.()}>
        <CardTexts
          card={cardPayment}
          right={<Icon set="Ionicons" name="checkmark" size={22} className="text-brand" />}
        />
      </Box>
    );
  if (onlinePayment)
    return (
      <Box isChosen onPress={() => handleSetCardPayment?.()}>
        <ProviderTexts provider={onlinePayment} />
      </Box>
    );
  if (!cofEnabled || !cards.length) return null;
  return (
    <View className="gap-2">
      {cards
        .filter(({ disabled }) => !disabled)
        .map((card) => (
          <Box key={card.id} onPress={() => handleSetCardPayment?.(card)}>
            <CardTexts card={card} />
          </Box>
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
