/*
 * Fills in the map's provider, darkness, language and label, so that screens need not repeat them.
 * The caller's props are spread last and win over these defaults, and a theme other than "light"
 * counts as dark.
 */
import { useTheme } from "@/components/theme/ThemeProvider";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { Map } from "@/platform/map";
import type { MapProps } from "@/platform/map/types";

import { MapUtils } from "./MapUtils";

/** The map in the app's theme and language. Its layers come from `@/platform/map`. */
export function MapView(props: MapProps) {
  const { theme } = useTheme();
  const { locale } = useLocale();
  const translate = useTranslate();
  return (
    <Map
      provider={MapUtils.getProvider()}
      dark={theme !== "light"}
      locale={locale ?? undefined}
      accessibilityLabel={translate("geolocation")}
      {...props}
    />
  );
}
