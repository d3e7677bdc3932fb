/*
 * Lists the cart's stores as cards with their lines and a total, or an empty state when the cart
 * has none. It reads the cart through `useCart`, so a change there redraws the cards and their
 * totals.
 */
import { ScrollView, View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { calculateStoreTotal } from "@/screens/store/shared/cart/cartPrices";
import { useCart } from "@/screens/store/shared/cart/useCart";

import { CloudStoreCard } from "../parts/CloudStoreCard";

/** What the cart holds of each store, to make room for another one. */
export default function CloudManageCartScreen() {
  const { cart, storeIds } = useCart();
  if (!storeIds.length)
    return (
      <View className="flex-1 justify-center bg-background pb-40">
        <EmptyState
          picture={
            <Icon
              set="MaterialCommunityIcons"
              name="cart-off"
              size={50}
              className="text-muted-foreground"
            />
          }
          text="msg_cart_empty"
        />
      </View>
    );
  // `storeIds` must name only stores that the cart holds, since each entry is taken without a
  // check. The total has two decimals, so 12.5 reads "12.50".
  return (
    <ScrollView className="flex-1 bg-background" contentContainerClassName="gap-4 p-4">
      {storeIds.map((id) => (
        <CloudStoreCard key={id} entry={cart.stores[id]!} cloud={cart.cloud}>
          <TextProximaSoft fontSize={18} className="pt-1 text-right font-bold">
            {`Total: $ ${calculateStoreTotal(cart.stores[id]).toFixed(2)}`}
          </TextProximaSoft>
        </CloudStoreCard>
      ))}
    </ScrollView>
  );
}
