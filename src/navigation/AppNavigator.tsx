import { Navigation } from "./Navigation";
import { Screens } from "./Screens";
import { useSetAndroidNavigationbar } from "./useSetAndroidNavigationbar";

export function AppNavigator() {
  useSetAndroidNavigationbar();
  return (
    <Navigation>
      <Screens />
    </Navigation>
  );
}
