/*
 * Shows a bubble with the quantity summed over all stores in the cart, and nothing while the cart
 * is empty or the sum isn't above zero.
 */
import { useMainStackNavigation } from "@/core/navigation";
import { useTypedSelector } from "@/core/store";
import { CartBubble } from "@/screens/store/shared/cart/CartBubble";

/** Leads back to where the cart was filled. `isRaised` leaves room for the card below. */
export function CartFloatButton({ isRaised }: { isRaised: boolean }) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const cart = useTypedSelector((state) => state.cart);
  const stores = Object.values(cart.stores);
  const [first] = stores;
  const quantity = stores.reduce((sum, entry) => sum + entry.quantity, 0);
  if (!first || quantity <= 0) return null;

  function onStorePress() {
    const { cloud, deliveryMethod } = cart;
    // Several stores open their shared group, if the cart has a cloud. Otherwise the first store
    // is opened, with the service and delivery method kept in the cart.
    if (stores.length > 1 && cloud)
      navigation.navigate("CloudGroupDetailScreen", { cloud_id: cloud.id });
    else
      navigation.navigate("StoreItemListingScreen", {
        store: first!.store,
        serviceId: first!.serviceId,
        deliveryMethod,
      });
  }

  return <CartBubble quantity={quantity} bottom={isRaised ? 90 : 20} onPress={onStorePress} />;
}
