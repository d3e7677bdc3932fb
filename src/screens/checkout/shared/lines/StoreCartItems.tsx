/*
 * Lists a store's cart lines, then its free items, and connects the lines to the cart. A press on
 * a line opens the product's modal with that variant, and a step on its quantity dispatches a cart
 * action, after which the changed items come back as props. The free items get no onPress, so they
 * can't be chosen here.
 */
import { Fragment } from "react";
import { View } from "react-native";

import { useModalNavigation } from "@/core/navigation";
import { dispatch, useTypedSelector } from "@/core/store";
import type { CartStoreEntry } from "@/core/store/cart";
import { addItemVariantById, removeItemVariantByID } from "@/core/store/CartActions";
import type { CloudGroup, StoreRecord } from "@/core/store/records";
import { type Id, sameId } from "@/core/utils/sameId";
import type { FreeItemPromotion } from "@/screens/store/shared/estimation";

import { CartLine } from "./CartLine";
import { FreeItem } from "./FreeItem";
import type { StockShortfall } from "./stockShortfalls";

interface Props {
  cloud?: CloudGroup;
  store: StoreRecord;
  serviceId: Id;
  /**
   * Grouped by item, and within an item by variant: the same dish with two different options makes
   * two lines under one item.
   */
  items?: CartStoreEntry["items"];
  /** What the store has too little of. */
  errors?: StockShortfall[];
  freeItems?: FreeItemPromotion[];
}

/** One store's lines of the cart at checkout, and what comes with them. */
export function StoreCartItems({
  cloud,
  store,
  serviceId,
  items = {},
  errors = [],
  freeItems = [],
}: Props) {
  const { modalNavigation } = useModalNavigation();
  const deliveryMethod = useTypedSelector(({ cart }) => cart.deliveryMethod);
  // The divider separates items, not the variants of one. Shortfalls are matched by item id, so
  // all variants of a scarce item show the same warning. A free item's key joins two ids, since
  // two promotions can give the same item.
  return (
    <View>
      {Object.values(items).map(({ item, variant }, index) => (
        <Fragment key={item.id}>
          {index > 0 && <View className="h-px bg-border" />}
          {Object.entries(variant).map(([variantId, line]) => {
            // Names the exact line for both actions, which differ only in the quantity: adding
            // sends 1, removing sends what CartLine asks for.
            const change = { cloud, store, itemId: item.id, variantId };
            return (
              <CartLine
                key={variantId}
                item={item}
                line={line}
                shortfall={errors.find(({ id }) => sameId(id, item.id))}
                onPress={() =>
                  modalNavigation.navigate("ProductDetailModalScreen", {
                    cloud,
                    item,
                    store,
                    serviceId,
                    variantId,
                    specialInstruction: line.specialInstruction,
                    deliveryMethod,
                  })
                }
                onAdd={() => dispatch(addItemVariantById({ ...change, quantity: 1 }))}
                onRemove={(quantity) => dispatch(removeItemVariantByID({ ...change, quantity }))}
              />
            );
          })}
        </Fragment>
      ))}
      {freeItems.map((offer) => (
        <FreeItem key={`${offer.item.id}-${offer.free_promotion_id}`} item={offer} />
      ))}
    </View>
  );
}
