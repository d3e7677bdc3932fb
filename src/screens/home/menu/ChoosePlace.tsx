import { Image } from "react-native";

import { EmptyState } from "@/components/EmptyState";
import { Images } from "@/components/Images";
import { useDeliveryAddress } from "@/core/hooks/useDeliveryAddress";
import { useMainStackNavigation } from "@/core/navigation";

/** In place of the services when nobody knows where the person is: without a place there are none. */
export function ChoosePlace() {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { setDeliveryAddress: onSelect } = useDeliveryAddress();
  return (
    <EmptyState
      picture={<Image source={Images.MOBILE_LOCATION} className="size-36" resizeMode="contain" />}
      text="please_select_location"
      action={{
        title: "select_location",
        onPress: () => navigation.navigate("SelectLocationScreen", { onSelect }),
      }}
    />
  );
}
