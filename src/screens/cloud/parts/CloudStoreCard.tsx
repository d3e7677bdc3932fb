/*
 * Frames one store's share of a cart: its header, its lines, and below them whatever children the
 * caller adds. It holds no state; shortfalls and free items go straight through to the lines.
 */
import type { PropsWithChildren } from "react";
import { View } from "react-native";

import type { CartStoreEntry } from "@/core/store/cart";
import type { CloudGroup } from "@/core/store/records";
import type { StockShortfall } from "@/screens/checkout/shared/lines/stockShortfalls";
import { StoreCartItems } from "@/screens/checkout/shared/lines/StoreCartItems";
import { StoreHeader } from "@/screens/checkout/shared/StoreHeader";
import type { FreeItemPromotion } from "@/screens/store/shared/estimation";

type Props = PropsWithChildren<{
  /**
   * Store, service and items all come from this one entry, so the lines can't end up under another
   * store's header.
   */
  entry: CartStoreEntry;
  cloud?: CloudGroup;
  errors?: StockShortfall[];
  freeItems?: FreeItemPromotion[];
}>;

/** One store of a Cloud's cart, with its lines. */
export const CloudStoreCard = ({ entry, cloud, errors, freeItems, children }: Props) => (
  <View className="gap-1 rounded-xl border border-border bg-card p-3">
    <StoreHeader store={entry.store} />
    <StoreCartItems
      cloud={cloud}
      store={entry.store}
      serviceId={entry.serviceId}
      items={entry.items}
      errors={errors}
      freeItems={freeItems}
    />
    {children}
  </View>
);
