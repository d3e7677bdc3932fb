/*
 * Shows the delivery place as one line under a caption, and opens the location picker on a tap.
 * The choice goes to `setDeliveryAddress`, while the line is drawn from the prop, so the parent
 * has to pass the delivery address in for a choice to show. `toLine` finds the text, and a place
 * without one is named by its kind.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { DeliveryLocation } from "@/core/store/records";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { formatDisplayAddress } from "@/core/utils/LocationUtils";

import { kindOfPlace } from "./kindOfPlace";

interface Props {
  deliveryAddress?: DeliveryLocation;
  /** Without a place there may be one in a moment. */
  isLocating?: boolean;
  align?: "left" | "right";
}

/** Says where orders go. A tap chooses another place. */
export function HeaderAddress({ deliveryAddress, isLocating, align = "left" }: Props) {
  const navigation = useNavigation();
  const { setDeliveryAddress } = useDeliveryAddress();
  const isRight = align === "right";

  // While the place is being located the line holds a single space, which keeps its height, so the
  // header doesn't jump when the text arrives. Only when nothing is being looked for does it ask
  // for a place.
  return (
    <TouchableOpacity
      role="button"
      className="min-h-11 justify-center"
      onPress={() => navigation.navigate("SelectLocationScreen", { onSelect: setDeliveryAddress })}
    >
      <View className={isRight ? "flex-row items-center justify-end" : "flex-row items-center"}>
        <TextProximaSoft fontSize="small" className="text-muted-foreground">
          <TextI18n code="your_location" />
        </TextProximaSoft>
        <Icon set="Feather" name="chevron-down" size={14} className="text-muted-foreground" />
      </View>
      <TextProximaSoft fontSize={13} fontWeight="bold" textAlign={align} numberOfLines={1}>
        {deliveryAddress ? (
          toLine(deliveryAddress) || <TextI18n code={kindOfPlace(deliveryAddress)} />
        ) : isLocating ? (
          " "
        ) : (
          <TextI18n code="please_select_location" className="text-destructive" />
        )}
      </TextProximaSoft>
    </TouchableOpacity>
  );
}

/**
 * A place without an id isn't in the address book and shows its plain address, which may be
 * missing. A saved one goes by its label: "HOME" with the landmark "Blue gate" gives "HOME - Blue
 * gate", and without a landmark just "HOME". Only a saved place with no label shows its formatted
 * address.
 */
function toLine(location: DeliveryLocation) {
  if (location.user_addr_id === undefined) return location.address;
  const { address_type, landmark } = location;
  return address_type
    ? [address_type, landmark].filter(Boolean).join(" - ")
    : formatDisplayAddress(location);
}
