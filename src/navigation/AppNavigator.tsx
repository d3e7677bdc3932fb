import { useLocale } from "@/core/i18n/useLocale";

import { Navigation } from "./Navigation";
import { Screens } from "./Screens";
import { useSetAndroidNavigationbar } from "./useSetAndroidNavigationbar";

export function AppNavigator() {
  useSetAndroidNavigationbar();
  // Until the language is there, every text would be the name of its key.
  const { locale } = useLocale();
  if (!locale) return null;
  return (
    <Navigation>
      <Screens />
    </Navigation>
  );
}
