/*
 * Draws the row of buttons on a service's home: former orders, favourites, the Cloud where there
 * is one, and the switch between delivery and pickup. The chosen method belongs to the caller;
 * this component only shows it and reports a change. Whether a change is possible also decides the
 * look of the buttons, which lose their labels to make room for the switch.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { HeaderButton } from "@/components/buttons/HeaderButton";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { useLocale } from "@/core/i18n/useLocale";
import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { dispatch } from "@/core/store";
import { type DeliveryMethod, setCloudServiceId } from "@/core/store/CartActions";
import { AppUtils } from "@/core/utils/AppUtils";
import type { Id } from "@/core/utils/sameId";

import { SwitchButton } from "./SwitchButton";

interface Props {
  serviceId: Id;
  /**
   * The switch knows only positions: pickup is 1 and anything else 0, and a press is turned back
   * into a method in the same way. It also goes along to the favourites.
   */
  deliveryMethod: DeliveryMethod;
  /** Absent where people can't pick up. */
  onMethodChange?(method: DeliveryMethod): void;
  /** The groups of stores, where the service has them. */
  cloud?: ServiceMenuItem;
}

/**
 * The only status that the reorder button lets through in the order history.
 */
const delivered = 6;

/** Former orders, favourites and the Cloud, and whether things are brought or picked up. */
export function ServiceButtons({ serviceId, deliveryMethod, onMethodChange, cloud }: Props) {
  const navigation = useNavigation();
  const { locale } = useLocale();
  // Disables the Cloud button, as does a cloud that isn't active. The other buttons don't depend
  // on it.
  const { apiMaintenanceMode } = useAppMaintenanceMode();
  // With the switch present the buttons are icons only; without it there is room for their words.
  const hasLabels = !onMethodChange;
  // Worked out even without a cloud, but read only by the button that needs one.
  const cloudName = AppUtils.getLocaleField(cloud, "name", locale, cloud?.name);

  // The id goes into the cart's state before the navigation, so the next screen finds it there
  // from its first render.
  function openCloud(data: ServiceMenuItem) {
    dispatch(setCloudServiceId({ cloudServiceId: data.id }));
    navigation.navigate("CloudHomeScreen", { data });
  }

  // Keeps the buttons large enough to touch even when they are only icons.
  const style = { minWidth: 44, minHeight: 44 };
  return (
    <View className="mx-auto w-full max-w-2xl flex-row items-center justify-center gap-4 px-[15px]">
      <HeaderButton
        icon="duplicate-outline"
        label="reorder"
        isIconOnly={!hasLabels}
        style={style}
        onPress={() =>
          navigation.navigate("OrderHistoryScreen", { serviceId, filterStatuses: [delivered] })
        }
      />
      <HeaderButton
        icon="heart-outline"
        label="favorites"
        isIconOnly={!hasLabels}
        style={style}
        onPress={() =>
          navigation.navigate("StoreFavoriteListScreen", { serviceId, deliveryMethod })
        }
      />
      {cloud && (
        <HeaderButton
          otherIcon={
            <NetworkFastImage
              source={{ uri: cloud.icon, width: 20 }}
              style={{ width: 20, height: 20 }}
            />
          }
          label={cloudName}
          isIconOnly={!hasLabels}
          disabled={apiMaintenanceMode || !cloud.is_active}
          style={style}
          onPress={() => openCloud(cloud)}
        />
      )}
      {onMethodChange && (
        <SwitchButton
          leftLabel="delivery"
          rightLabel="pickup_in_person"
          value={deliveryMethod === "pickup" ? 1 : 0}
          onPress={(value) => onMethodChange(value ? "pickup" : "delivery")}
          style={{ flex: 1 }}
        />
      )}
    </View>
  );
}
