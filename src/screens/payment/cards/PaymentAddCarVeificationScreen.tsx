/*
 * Shows the page at `data.auth_url`. Success returns to the screen named in the params, or closes
 * this one if there is none. `onBack` hangs on the closing, so it doesn't tell whether the card
 * was confirmed.
 */
import { useOnClose } from "@/core/hooks/useOnClose";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { ScreenProps } from "@/core/navigation";

import { BankPage } from "../gateway/BankPage";

/** Where the bank confirms a card that was typed in. */
export default function PaymentAddCarVeificationScreen({
  route: {
    params: { data, nextScreen, nextScreenParam, onBack },
  },
}: ScreenProps<"PaymentAddCarVeificationScreen">) {
  const screen = useOwnScreen();
  useOnClose(() => onBack?.());

  const handleSuccessCallback = () => {
    if (nextScreen) screen.returnTo(nextScreen, nextScreenParam ?? undefined);
    else screen.close();
  };
  return <BankPage url={data.auth_url} onSuccess={handleSuccessCallback} />;
}
