import { useEffect, useEffectEvent } from "react";

import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { ScreenProps } from "@/core/navigation";

import { BankPage } from "./BankPage";

/** Where the server takes a new card. Whether it has one is only known afterwards. */
export default function PaymentMethodAddNewScreen({
  route: {
    params: { requestURL, onCallback },
  },
}: ScreenProps<"PaymentMethodAddNewScreen">) {
  const close = useCloseScreen();
  const report = useEffectEvent(() => onCallback?.());
  // A screen that is left for good is gone before it could hear of losing the focus.
  useEffect(() => () => report(), []);
  return <BankPage url={requestURL} onSuccess={close} />;
}
