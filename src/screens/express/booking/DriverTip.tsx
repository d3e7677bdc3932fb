/*
 * Lets the sender pick one of the offered tips or type another, both of which end up in the tip of
 * the shared payment choice. When the wallet pays, the typed amount is limited to what the
 * estimate leaves in it.
 */
import { MoneyField } from "@/components/fields/MoneyField";
import { leftInWallet } from "@/screens/checkout/shared/payment/paymentChoice";
import { TipSection } from "@/screens/checkout/shared/payment/TipSection";

import type { ExpressEstimation } from "../shared/ExpressEstimation";
import type { DeliveryHome } from "./useDeliveryHomeController";

interface Props extends Pick<DeliveryHome, "payment" | "tips"> {
  estimation: ExpressEstimation;
}

/** What the driver gets on top, of those that are offered or any other. */
export function DriverTip({ payment: { choice, setChoice }, tips, estimation }: Props) {
  // Builds on the former choice, so the payment method and flags survive a new tip.
  const setTip = (tip: string) => setChoice((former) => ({ ...former, tip }));
  return (
    <TipSection offer={estimation.tip_predefined} tips={tips} tip={choice.tip} onChange={setTip}>
      <MoneyField
        label="tip"
        value={choice.tip}
        max={choice.flags.wallet ? leftInWallet(estimation) : undefined}
        unit="$"
        onChange={setTip}
      />
    </TipSection>
  );
}
