/*
 * Sums up the whole cart in a bar and opens the checkout that fits it. Count, total and owner are
 * derived from `cart.stores` on each render, so the bar follows the cart and not the menu it
 * stands below. With `enabledPrefetch` it also asks early for the checkout's address and
 * announcement. A press leads to the Cloud's checkout when several stores are held under one, and
 * otherwise to the first store's.
 */
import { View } from "react-native";
import Animated, { SlideInDown } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { useGetAnnouncement } from "@/components/banners/useGetAnnouncement";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { sameId } from "@/core/utils/sameId";
import { usePrefetchCheckoutAddress } from "@/screens/address/shared/usePrefetchCheckoutAddress";

import type { MenuOrigin } from "../product/MenuOrigin";
import { calculateStoreTotal } from "./cartPrices";
import { openCheckout } from "./openCheckout";
import { useCart } from "./useCart";

/** What the cart holds, below every menu, and the way to its checkout. */
export function CartCheckoutFooter({
  store,
  cloud,
  enabledPrefetch = false,
  ...origin
}: MenuOrigin & { enabledPrefetch?: boolean }) {
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const { cart } = useCart();
  const entries = Object.values(cart.stores);
  // Adds up what each store's entry counts: entries of 2 and 3 give 5, and an empty cart gives 0.
  const count = entries.reduce((sum, { quantity }) => sum + quantity, 0);
  const total = entries.reduce((sum, entry) => sum + calculateStoreTotal(entry), 0);
  // Numeric keys come in ascending order, so this is the store with the lowest id, not the one
  // that was added first. It is undefined for an empty cart.
  const [first] = entries;
  const owner = cart.cloud ? cart.cloud.title : first?.store.company_name;
  // An absent or unreadable limit becomes 0, which hides the "1 / 3" store counter below, as a
  // limit of 1 does.
  const most = Number(cloud?.max_stores) || 0;

  // Several stores can only be ordered from as a Cloud.
  const sharedCloud = entries.length > 1 ? cart.cloud : undefined;
  // The hooks have to run before the early return, so that each render calls the same ones in the
  // same order. An empty cart is therefore told through their flags, and `first` may be undefined
  // here.
  usePrefetchCheckoutAddress(count > 0 && enabledPrefetch, {
    store_id: first?.store.store_id,
    service_id: first?.serviceId,
    cloud_id: sharedCloud?.id,
    src_latitude: sharedCloud?.latitude ?? undefined,
    src_longitude: sharedCloud?.longitude ?? undefined,
    cloudServiceId: cart.cloudServiceId,
  });

  // What comes late to the checkout would push what already stands there.
  useGetAnnouncement(
    { screen: "checkout", storeId: first?.store.store_id, serviceId: first?.serviceId },
    { enabled: count > 0 && enabledPrefetch && !sharedCloud },
  );

  // `onPress` relies on this check when it reads `first!`: without a first entry there is no bar
  // to press.
  if (!first || count <= 0) return null;

  function onPress() {
    // A Cloud's cart with just one store goes on to the store's checkout, which gets the Cloud in
    // its params.
    if (sharedCloud) return openCheckout("CloudCheckoutScreen", undefined);
    // The cart may be another store's than the menu that is open.
    const { store: held, serviceId } = first!;
    // Its own menu knows whether it has opened or closed since.
    const isOwn = sameId(held.store_id, store.store_id);
    // The order id came with the open menu, so it only goes along with that menu's store. With the
    // menu of store 12 open and store 7 in the cart, the checkout gets store 7 and no order id.
    const originOrderId = isOwn ? origin.originOrderId : undefined;
    const ordered = isOwn ? store : held;
    // The keys after `...origin` replace its own, so an undefined `originOrderId` does clear the
    // menu's.
    const params = { ...origin, originOrderId, store: ordered, serviceId, cloud: cart.cloud };
    return openCheckout("StoreCheckoutScreen", params);
  }

  const items = `${count} ${translate("items")}`;
  return (
    <Animated.View entering={SlideInDown.duration(250)}>
      <TouchableOpacity
        role="button"
        aria-label={`${translate("order_now")}, ${items}`}
        className="flex-row border-t border-border bg-card"
        onPress={onPress}
      >
        <View className="flex-1 justify-center px-4 py-2" style={{ paddingBottom: 8 + bottom / 2 }}>
          {!!owner && owner !== store.company_name && (
            <TextProximaSoft numberOfLines={1} className="font-bold text-muted-foreground">
              {owner}
            </TextProximaSoft>
          )}
          <View className="flex-row flex-wrap items-center gap-x-3">
            <LabelledText
              label="subtotal"
              value={`$ ${total.toFixed(2)}`}
              className="text-lg font-bold"
            />
            {most > 1 && (
              <View className="rounded-full bg-accent px-2 py-0.5">
                <TextProximaSoft fontSize="small" className="text-accent-foreground">
                  {`${entries.length} / ${most} ${translate("stores")}`}
                </TextProximaSoft>
              </View>
            )}
          </View>
        </View>
        <View
          className="min-w-32 items-center justify-center bg-brand px-4 py-3"
          style={{ paddingBottom: 12 + bottom / 2 }}
        >
          <TextProximaSoft fontSize="big" className="font-bold text-brand-foreground">
            {translate("order_now").toUpperCase()}
          </TextProximaSoft>
          <TextProximaSoft fontSize="small" className="text-brand-foreground">
            {items}
          </TextProximaSoft>
        </View>
      </TouchableOpacity>
    </Animated.View>
  );
}
