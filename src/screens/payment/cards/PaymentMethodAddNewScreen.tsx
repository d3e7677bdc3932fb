import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useOnClose } from "@/core/hooks/useOnClose";
import type { ScreenProps } from "@/core/navigation";

import { BankPage } from "../gateway/BankPage";

/** Where the server takes a new card. Whether it has one is only known afterwards. */
export default function PaymentMethodAddNewScreen({
  route: {
    params: { requestURL, onCallback },
  },
}: ScreenProps<"PaymentMethodAddNewScreen">) {
  const close = useCloseScreen();
  useOnClose(() => onCallback?.());
  return <BankPage url={requestURL} onSuccess={close} />;
}
