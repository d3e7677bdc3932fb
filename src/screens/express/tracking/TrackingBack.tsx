import { useIsFocused, useNavigation } from "@react-navigation/native";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { useBackPress } from "@/platform/useBackPress";

interface Props {
  /** After a booking, whose form has gone. */
  toParcels: boolean;
}

/**
 * Leaves the tracking. It belongs to the header, which is there at once: the screen's own code may
 * still load while somebody presses back.
 */
export function TrackingBack({ toParcels }: Props) {
  const navigation = useNavigation();
  const showParcels = () =>
    navigation.navigate("HomeScreen", {
      screen: "OrdersMainScreen",
      params: { initialTabKey: "express" },
    });
  useBackPress(useIsFocused() && toParcels, showParcels);
  return <HeaderBack onPress={toParcels ? showParcels : undefined} />;
}
