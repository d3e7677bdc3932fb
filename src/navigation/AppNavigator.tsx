import { Navigation } from "./Navigation";
import { Screens } from "./Screens";

export const AppNavigator = () => (
  <Navigation>
    <Screens />
  </Navigation>
);
