/*
 * Shows the chosen way to pay as a button. Cash and wallet have no clear button, as they are what
 * remains when neither a provider nor a card is set; a provider or card gets one beside it. A
 * press leads to the payment methods, except where the ride has no destination and can only be
 * paid in cash.
 */
import { CloseButton } from "@/components/buttons/CloseButton";
import { Row } from "@/components/layout/Row";

import { TextButton } from "../booking/TextButton";
import type { TaxiBooking } from "../booking/useTaxiBooking";

interface Props extends Pick<TaxiBooking["payment"], "onlinePayment" | "cardPayment"> {
  applyWallet: boolean;
  onOpenPaymentMethod(): void;
  clearPaymentMethod(): void;
  openPayOnlyCash(): void;
  isNoDestinationCanPayOnlyCash: boolean;
}

/** The end of a card's number tells it from the others. */
const shorten = (mask?: string | null) => mask?.split(" ").slice(-2).join(" ");

/** How the ride is paid. */
export function TaxiHomePaymentSelected({
  onlinePayment,
  cardPayment,
  applyWallet,
  onOpenPaymentMethod,
  clearPaymentMethod,
  openPayOnlyCash,
  isNoDestinationCanPayOnlyCash,
}: Props) {
  if (!onlinePayment && !cardPayment)
    return (
      <TextButton
        label={applyWallet ? "wallet" : "cash"}
        icon={applyWallet ? "wallet-outline" : "cash-outline"}
        onPress={isNoDestinationCanPayOnlyCash ? openPayOnlyCash : onOpenPaymentMethod}
      />
    );
  // A provider wins over a card if both are set. A card mask "**** **** **** 4242" is shortened to
  // "**** 4242"; with a missing or empty mask the card's title is shown instead.
  const { icon, label, description } = onlinePayment
    ? { ...onlinePayment, description: undefined }
    : {
        icon: cardPayment?.icon,
        label: shorten(cardPayment?.mask) || cardPayment?.title,
        description: cardPayment?.expire_at ?? undefined,
      };
  return (
    <Row middle style={{ flexShrink: 1, minWidth: 0 }}>
      <TextButton
        label={label ?? ""}
        image={icon}
        description={description}
        onPress={onOpenPaymentMethod}
      />
      <CloseButton
        size={18}
        className="-mx-1.5"
        iconClassName="text-muted-foreground"
        onPress={clearPaymentMethod}
      />
    </Row>
  );
}
