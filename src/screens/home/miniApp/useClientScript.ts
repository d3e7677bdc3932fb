/*
 * Builds the scripts that the pages of a mini app get, one for all of them and one limited to the
 * trusted origins. The first carries the app's language, theme, insets, place and params with the
 * names of the ungated actions. The second carries the token and the names of all actions, gated
 * ones included. The values come from hooks, so a render after a change of theme, locale or
 * address yields new scripts.
 */
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useTheme } from "@/components/theme/ThemeProvider";
import { MINI_APP_TRUSTED_ORIGINS } from "@/core/AppConfig";
import { useLocale } from "@/core/i18n/useLocale";
import type { DeliveryLocation } from "@/core/store/records";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import type { PageScript } from "@/platform/WebView";

import { clientScript, trustedScript } from "./clientScript";
import type { MiniAppAction } from "./MiniAppAction";

/** What each page of a mini app gets before its own scripts run. */
export function useClientScript({
  actions,
  params,
  token,
  reloaded,
}: {
  actions: MiniAppAction[];
  params: unknown;
  token: string;
  reloaded: boolean;
}): PageScript[] {
  const { locale } = useLocale();
  const { color } = useTheme();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const { deliveryAddress } = useDeliveryAddress();

  const source = clientScript({
    supported: actions.filter(({ isGated }) => !isGated).map(({ name }) => name),
    locale: locale ?? "",
    location: toLocation(deliveryAddress),
    insets: { top, bottom, left, right },
    platform: "android",
    params,
    token: "",
    reloaded,
    theme: color,
  });
  const trusted = trustedScript({ supported: actions.map(({ name }) => name), token });
  return [{ source }, { source: trusted, origins: MINI_APP_TRUSTED_ORIGINS }];
}

function toLocation(chosen: DeliveryLocation | undefined) {
  if (!chosen) return { address: "" };
  // `Number(undefined)` is NaN, so a missing id is passed on as undefined.
  const { user_addr_id, latitude, longitude, address } = chosen;
  return {
    user_addr_id: user_addr_id === undefined ? undefined : Number(user_addr_id),
    latitude: Number(latitude),
    longitude: Number(longitude),
    address: decode(address ?? ""),
  };
}

/** Some addresses were saved with escapes. Others just have a "%" in them. */
function decode(text: string) {
  // "Street%20271" becomes "Street 271", while "50% off" makes `decodeURIComponent` throw and is
  // kept as it is.
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
