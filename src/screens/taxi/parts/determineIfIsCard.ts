import type { PaymentCard, PaymentProvider } from "@/core/api/payments";

/** Tells a saved card from a gateway. */
export const determineIfIsCard = (choice: PaymentCard | PaymentProvider): choice is PaymentCard =>
  "type" in choice && Boolean(choice.type);
