/*
 * Hands the route's params unchanged to LocationPicker, which draws the whole screen.
 */
import type { ScreenProps } from "@/core/navigation";

import { LocationPicker } from "./shared/LocationPicker";

const SelectLocationScreen = ({ route }: ScreenProps<"SelectLocationScreen">) => (
  <LocationPicker params={route.params} />
);

export default SelectLocationScreen;
