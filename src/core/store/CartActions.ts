/*
 * Defines the actions that change the cart and the functions that build them. Building one has no
 * effect on its own: `cartReducer` applies it when it is dispatched. Adding, editing and ordering
 * again share the shape `ItemToAdd`, which `itemsToAdd` draws out of an action, while raising and
 * lowering only name a line that the cart already holds.
 */
import { DefaultAlternateItemOption } from "@/core/AppConstants";
import type { Id } from "@/core/utils/sameId";

import type {
  AttributeItem,
  CloudGroup,
  DeliveryLocation,
  ItemOption,
  ItemRecord,
  StoreRecord,
} from "./records";
import type { AlternateItem } from "./variantId";

export type DeliveryMethod = "delivery" | "pickup" | "dine-in";

export interface ItemToAdd {
  cloud?: CloudGroup;
  serviceId: Id;
  store: StoreRecord;
  item: ItemRecord;
  quantity: number;
  attributes?: AttributeItem[];
  option?: ItemOption;
  specialInstruction?: string;
  alternateItem?: AlternateItem;
}

/**
 * Names a line by its store, item and variant id. `quantity` is the number of units to add or
 * take, not the new total.
 */
export interface LineChange {
  cloud?: CloudGroup;
  store: StoreRecord;
  itemId: Id;
  variantId: string;
  quantity: number;
}

/** What of the cart an order holds: units of a line. */
export type OrderedLine = Pick<LineChange, "itemId" | "variantId" | "quantity"> & { storeId: Id };

/**
 * The inherited fields describe the line after the edit, with `quantity` as its new total. The two
 * others tell which line to take out and how many units it had: 2 units edited to 4 leave 4, not
 * 6.
 */
export interface EditedLine extends ItemToAdd {
  previousVariantId: string;
  previousQuantity: number;
}

/** A past order, as far as its lines are ordered again. */
interface PastOrder {
  serive_id: Id;
  orderDetail: {
    iMenuItemId: Id;
    food_name?: string | null;
    /**
     * Price and quantity may come as text. `readOrder` turns both into numbers, as the cart adds
     * quantities up.
     */
    fPrice: number | string;
    food_image_url?: string | null;
    item_option_url?: string | null;
    iQty: number | string;
    tInstruction?: string | null;
    options?: { id: Id }[] | null;
    attributes?: AttributeItem[] | null;
  }[];
}

export interface Reorder {
  order: PastOrder;
  store: StoreRecord;
  cloud?: CloudGroup;
}

export type CartAction =
  | { type: "CART_ADD_ITEM_TO_CART"; payload: ItemToAdd }
  | { type: "CART_ADD_ITEM_TO_CART_BY_CART_ID"; payload: LineChange }
  | { type: "CART_REMOVE_ITEM_FROM_CART_BY_CART_ID"; payload: LineChange }
  | { type: "CART_MODIFY_ITEM_IN_CART"; payload: EditedLine }
  | { type: "CART_REORDER"; payload: Reorder }
  | { type: "CART_SET_DELIVERY_ADDRESS"; payload: DeliveryLocation | undefined }
  | { type: "CART_SET_DELIVERY_TIME"; payload: number | undefined }
  | { type: "CART_SET_DELIVERY_METHOD"; payload: DeliveryMethod | undefined }
  | { type: "CART_SET_CLOUD_SERVICE_ID"; payload: { cloudServiceId?: Id } }
  | { type: "CART_REMOVE_ORDERED"; payload: OrderedLine[] }
  | { type: "CART_CLEAR_CART" }
  | { type: "RECORD_GO_PAYMENT_PAGE" };

/** The items that an action puts into the cart, one by one. */
export function itemsToAdd(action: CartAction): ItemToAdd[] {
  if (action.type === "CART_REORDER") return readOrder(action.payload);
  // An edit counts with its whole new quantity, not with the difference.
  const adds =
    action.type === "CART_ADD_ITEM_TO_CART" || action.type === "CART_MODIFY_ITEM_IN_CART";
  return adds ? [action.payload] : [];
}

function readOrder({ order, store, cloud }: Reorder): ItemToAdd[] {
  const { enabled, defaultOption } = DefaultAlternateItemOption;
  return order.orderDetail.map((line) => {
    // Just the first option counts. A line without options leaves `option` undefined.
    const [option] = line.options ?? [];
    // The order holds a single name, so it is used for all three name fields.
    return {
      cloud,
      store,
      serviceId: order.serive_id,
      item: {
        id: line.iMenuItemId,
        name_en: line.food_name,
        name_kh: line.food_name,
        name_zh: line.food_name,
        price: Number(line.fPrice),
        image: line.food_image_url,
        galleries: [],
        item_option_url: line.item_option_url,
      },
      quantity: Number(line.iQty),
      specialInstruction: line.tInstruction ?? undefined,
      attributes: line.attributes ?? [],
      option: option && { ...option, option_id: option.id },
      alternateItem: enabled ? defaultOption : undefined,
    };
  });
}

export const addItemToCard = (payload: ItemToAdd): CartAction => ({
  type: "CART_ADD_ITEM_TO_CART",
  payload,
});

/**
 * Changes nothing if the cart doesn't hold the line.
 */
export const addItemVariantById = (payload: LineChange): CartAction => ({
  type: "CART_ADD_ITEM_TO_CART_BY_CART_ID",
  payload,
});

/**
 * Taking as many units as the item has over all its lines, or more, removes the whole item.
 */
export const removeItemVariantByID = (payload: LineChange): CartAction => ({
  type: "CART_REMOVE_ITEM_FROM_CART_BY_CART_ID",
  payload,
});

export const modifyItemInCard = (payload: EditedLine): CartAction => ({
  type: "CART_MODIFY_ITEM_IN_CART",
  payload,
});

/**
 * Its lines are added to those already held for the same store and service. `cloud` replaces the
 * cart's, even when it is undefined.
 */
export const reOrder = (payload: Reorder): CartAction => ({ type: "CART_REORDER", payload });

export const setDeliveryAddress = (payload?: DeliveryLocation): CartAction => ({
  type: "CART_SET_DELIVERY_ADDRESS",
  payload,
});

/** Without a time the order comes as soon as possible. */
export const setDeliveryTime = (payload?: number): CartAction => ({
  type: "CART_SET_DELIVERY_TIME",
  payload,
});

/**
 * Forgotten as soon as a store loses its last item.
 */
export const setDeliveryMethod = (payload?: DeliveryMethod): CartAction => ({
  type: "CART_SET_DELIVERY_METHOD",
  payload,
});

export const setCloudServiceId = (payload: { cloudServiceId?: Id }): CartAction => ({
  type: "CART_SET_CLOUD_SERVICE_ID",
  payload,
});

/** What was added while it was being ordered stays. */
export const removeOrdered = (payload: OrderedLine[]): CartAction => ({
  type: "CART_REMOVE_ORDERED",
  payload,
});

/**
 * Keeps the delivery address and resets the rest.
 */
export const clearCart = (): CartAction => ({ type: "CART_CLEAR_CART" });

export const recordGoPaymentPage = (): CartAction => ({ type: "RECORD_GO_PAYMENT_PAGE" });
