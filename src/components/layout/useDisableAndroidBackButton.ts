import { useIsFocused } from "@react-navigation/native";

import { useBackPress } from "@/platform/useBackPress";

/** Ignores the back key while the calling screen is focused. */
export function useDisableAndroidBackButton() {
  useBackPress(useIsFocused(), () => {});
}
