/*
 * Shows an address that is already known and sorts where the page wants to go: load it, hand it to
 * another app, or drop it. Success only closes the screen, and `onCallback` follows the closing,
 * whatever the outcome was.
 */
import { AppStoreLink, BankAppLink } from "@/core/AppConfig";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useOnClose } from "@/core/hooks/useOnClose";
import type { ScreenProps } from "@/core/navigation";
import { openLink } from "@/platform/openLink";

import { GatewayPage } from "./GatewayPage";

/** A page that its opener already has: a saved card's confirmation, or the form for a new card. */
export default function OnlinePaymentConfirmScreen({
  route: {
    params: { url, title, deeplinks = [], onCallback },
  },
}: ScreenProps<"OnlinePaymentConfirmScreen">) {
  const close = useCloseScreen();
  useOnClose(() => onCallback?.());

  const mayLoad = (address: string) => {
    // Comes first, so a store link is neither loaded nor opened.
    if (address.startsWith(AppStoreLink)) return false;
    const isOutside = [...deeplinks, BankAppLink].some((part) => address.includes(part));
    if (isOutside) void openLink(address);
    return !isOutside;
  };

  return <GatewayPage title={title} url={url} onNavigate={mayLoad} onSuccess={close} />;
}
