/*
 * Asks the person what has to be settled before an item goes into the cart, and resolves to
 * whether the add may go on. Both functions work on what `lookInCart` found and leave the cart
 * itself unchanged.
 */
import { confirm } from "@/components/overlays/feedback";
import { navigate } from "@/core/navigation";
import type { CloudGroup, StoreRecord } from "@/core/store/records";
import { sameId } from "@/core/utils/sameId";

import type { lookInCart } from "./useCartForItem";

type Standing = ReturnType<typeof lookInCart>;

/**
 * Several clashes can be set at once but only one text is shown, so the order matters: a Cloud's
 * warning goes before a store's, and the delivery method comes last.
 */
function textOf({ cloud, leavesCloud, store, service, deliveryMethod }: Standing["conflict"]) {
  if (cloud || leavesCloud) return "msg_override_cloud_warning";
  if (store || service) return "msg_override_store_warning";
  return deliveryMethod ? "msg_override_order_method_warning" : undefined;
}

/** Asks before an item replaces what the cart holds. */
export async function mayOverride({ conflict }: Pick<Standing, "conflict">) {
  const text = textOf(conflict);
  return !text || confirm({ text, isDestructive: true });
}

/** A Cloud's cart takes a limited number of stores. Says so, and offers to look at them. */
export async function hasRoomFor(
  store: Pick<StoreRecord, "store_id">,
  cloud: CloudGroup | undefined,
  { sameCloud, storeIds }: Pick<Standing, "sameCloud" | "storeIds">,
) {
  const isNew = !storeIds.some((id) => sameId(id, store.store_id));
  // A limit of null or 0 means no limit.
  const isFull = !!cloud?.max_stores && storeIds.length >= Number(cloud.max_stores);
  if (!sameCloud || !isNew || !isFull) return true;
  const question = {
    title: "Oops...",
    text: "msg_warning_cart_max_store_limit",
    action: "view_cart_2",
  };
  if (await confirm(question)) navigate("CloudManageCartScreen");
  // False even when the person agrees, as that only opens the cart and makes no room yet.
  return false;
}
