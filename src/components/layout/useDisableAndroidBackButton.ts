import { useIsFocused } from "@react-navigation/native";

import { useBackPress } from "@/platform/useBackPress";

/** Nobody leaves the calling screen with the back key while it is shown. */
export function useDisableAndroidBackButton() {
  useBackPress(useIsFocused(), () => {});
}
