import { View } from "react-native";

import { Icon } from "@/components/Icon";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import { useTypedSelector } from "@/core/store";

/** Leads back to where the cart was filled. `isRaised` leaves room for the card below. */
export function CartFloatButton({ isRaised }: { isRaised: boolean }) {
  const translate = useTranslate();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const cart = useTypedSelector((state) => state.cart);
  const stores = Object.values(cart.stores);
  const [first] = stores;
  const quantity = stores.reduce((sum, entry) => sum + entry.quantity, 0);
  if (!first || quantity <= 0) return null;

  function onStorePress() {
    const { cloud, deliveryMethod } = cart;
    if (stores.length > 1 && cloud)
      navigation.navigate("CloudGroupDetailScreen", { cloud_id: cloud.id });
    else
      navigation.navigate("StoreItemListingScreen", {
        store: first!.store,
        serviceId: first!.serviceId,
        deliveryMethod,
      });
  }

  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("view_cart")}
      hitSlop={{ top: 20, right: 10, bottom: 20, left: 20 }}
      className="absolute right-5 size-[50px] items-center justify-center rounded-full bg-brand"
      style={[StyleHelper.shadow(3, 0.3), { bottom: isRaised ? 90 : 20 }]}
      onPress={onStorePress}
    >
      <Icon set="Ionicons" name="cart" size={24} className="text-white" />
      <View className="absolute -top-1 -right-1 min-w-[22px] items-center rounded-full bg-destructive px-1">
        <TextProximaSoft fontSize={14} className="font-bold text-white">
          {quantity}
        </TextProximaSoft>
      </View>
    </TouchableOpacity>
  );
}
