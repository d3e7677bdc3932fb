import { type Id, sameId } from "@/core/utils/sameId";

import {
  type CartAction,
  type DeliveryMethod,
  type EditedLine,
  type ItemToAdd,
  itemsToAdd,
  type LineChange,
  type OrderedLine,
} from "./CartActions";
import type {
  AttributeItem,
  CloudGroup,
  DeliveryLocation,
  ItemOption,
  ItemRecord,
  StoreRecord,
} from "./records";
import { type AlternateItem, generateVariantId, getNotAvailable } from "./variantId";

/** One line of the cart: units of an item with the same choices. */
export interface CartVariant {
  quantity: number;
  attributes?: AttributeItem[];
  option?: ItemOption;
  specialInstruction?: string;
  alternateItem?: AlternateItem;
}

export interface CartItemEntry {
  item: ItemRecord;
  /** The units of all its lines. */
  quantity: number;
  /** By `generateVariantId`, in the order in which the lines came. */
  variant: Record<string, CartVariant>;
}

export interface CartStoreEntry {
  store: StoreRecord;
  serviceId: Id;
  /** The units of all its items. */
  quantity: number;
  items: Record<Id, CartItemEntry>;
}

export interface CartState {
  /** One store, or several of one Cloud. */
  stores: Record<Id, CartStoreEntry>;
  cloud?: CloudGroup;
  cloudServiceId?: Id;
  /** Every request to the server tells its place. */
  deliveryAddress?: DeliveryLocation;
  deliveryTime?: number;
  deliveryMethod?: DeliveryMethod;
  /** When the last order went to payment. */
  checkoutPaymentTime: number;
}

const initialState: CartState = { stores: {}, checkoutPaymentTime: Date.now() };

export function cartReducer(state = initialState, action: CartAction): CartState {
  switch (action.type) {
    case "CART_ADD_ITEM_TO_CART":
      return addItem(state, action.payload);
    case "CART_ADD_ITEM_TO_CART_BY_CART_ID":
      return raiseLine(state, action.payload);
    case "CART_REMOVE_ITEM_FROM_CART_BY_CART_ID":
      return removeUnits(state, action.payload);
    case "CART_MODIFY_ITEM_IN_CART":
      return replaceLine(state, action.payload);
    case "CART_REORDER":
      return { ...itemsToAdd(action).reduce(addItem, state), cloud: action.payload.cloud };
    case "CART_SET_DELIVERY_ADDRESS":
      return { ...state, deliveryAddress: action.payload };
    case "CART_SET_DELIVERY_TIME":
      return { ...state, deliveryTime: action.payload };
    case "CART_SET_DELIVERY_METHOD":
      return { ...state, deliveryMethod: action.payload };
    case "CART_SET_CLOUD_SERVICE_ID":
      return { ...state, cloudServiceId: action.payload.cloudServiceId };
    case "CART_REMOVE_ORDERED":
      return removeOrdered(state, action.payload);
    case "CART_CLEAR_CART":
      return empty(state);
    case "RECORD_GO_PAYMENT_PAGE":
      return { ...state, checkoutPaymentTime: Date.now() };
    default:
      return state;
  }
}

const empty = ({ deliveryAddress }: CartState): CartState => ({ ...initialState, deliveryAddress });

function addItem(state: CartState, added: ItemToAdd): CartState {
  const { cloud, serviceId, store, item, quantity, alternateItem } = added;
  const { attributes, option, specialInstruction } = added;
  const variantId = generateVariantId({ ...added, notAvailable: getNotAvailable(alternateItem) });

  const held = state.stores[store.store_id];
  // Under another service the store sells other things: what was chosen there goes.
  const entry = sameId(held?.serviceId, serviceId) ? held : undefined;
  const itemEntry = entry?.items[item.id];
  const line = itemEntry?.variant[variantId];
  const otherStores = cloud && sameId(cloud.id, state.cloud?.id) ? state.stores : {};

  const variant = {
    quantity: (line?.quantity ?? 0) + quantity,
    attributes,
    option,
    specialInstruction,
    alternateItem,
  };
  const newItemEntry = {
    item,
    quantity: (itemEntry?.quantity ?? 0) + quantity,
    variant: { ...itemEntry?.variant, [variantId]: variant },
  };
  const newEntry = {
    store,
    serviceId,
    quantity: (entry?.quantity ?? 0) + quantity,
    items: { ...entry?.items, [item.id]: newItemEntry },
  };
  return {
    ...state,
    stores: { ...otherStores, [store.store_id]: newEntry },
    cloud: cloud ?? (held && state.cloud),
  };
}

function raiseLine(state: CartState, { store, itemId, variantId, quantity }: LineChange) {
  const entry = state.stores[store.store_id];
  const itemEntry = entry?.items[itemId];
  const line = itemEntry?.variant[variantId];
  if (!entry || !itemEntry || !line) return state;
  return putItem(state, entry, itemId, {
    ...itemEntry,
    quantity: itemEntry.quantity + quantity,
    variant: { ...itemEntry.variant, [variantId]: { ...line, quantity: line.quantity + quantity } },
  });
}

function removeUnits(state: CartState, { cloud, store, itemId, variantId, quantity }: LineChange) {
  const entry = state.stores[store.store_id];
  const itemEntry = entry?.items[itemId];
  if (!itemEntry) return state;
  const changed = putItem(state, entry, itemId, withoutUnits(itemEntry, variantId, quantity));
  // A plain menu knows no Cloud, but several stores can only be ordered from as one.
  const isShared = Object.keys(changed.stores).length > 1;
  return { ...changed, cloud: cloud ?? (isShared ? state.cloud : undefined) };
}

function removeOrdered(state: CartState, lines: OrderedLine[]): CartState {
  const left = lines.reduce((cart, { storeId, itemId, variantId, quantity }) => {
    const entry = cart.stores[storeId];
    const held = entry?.items[itemId]?.variant[variantId]?.quantity;
    if (!held) return cart;
    const { store } = entry;
    const units = Math.min(held, quantity);
    return removeUnits(cart, { cloud: cart.cloud, store, itemId, variantId, quantity: units });
  }, state);
  // The chosen time was for what has been ordered.
  return Object.keys(left.stores).length > 0 ? { ...left, deliveryTime: undefined } : empty(state);
}

/** What is left of an item, if anything. */
function withoutUnits(entry: CartItemEntry, variantId: string, quantity: number) {
  // The least quantity of an item counts all its lines: below it, they all go.
  if (entry.quantity <= quantity) return undefined;
  const { [variantId]: line, ...variant } = entry.variant;
  if (!line) return entry;
  if (line.quantity <= quantity) {
    return { ...entry, quantity: entry.quantity - line.quantity, variant };
  }
  const lowered = { ...line, quantity: line.quantity - quantity };
  return {
    ...entry,
    quantity: entry.quantity - quantity,
    variant: { ...entry.variant, [variantId]: lowered },
  };
}

/** Replaces an item of a store, or takes it out. A store without items leaves the cart. */
function putItem(state: CartState, entry: CartStoreEntry, itemId: Id, itemEntry?: CartItemEntry) {
  const { [entry.store.store_id]: _, ...stores } = state.stores;
  const { [itemId]: previous, ...items } = entry.items;
  const quantity = entry.quantity - (previous?.quantity ?? 0) + (itemEntry?.quantity ?? 0);
  if (quantity <= 0) return { ...state, stores, deliveryMethod: undefined };

  if (itemEntry) items[itemId] = itemEntry;
  stores[entry.store.store_id] = { ...entry, quantity, items };
  return { ...state, stores };
}

/** A line stays where it was put: an edit leaves the other lines and stores alone. */
function replaceLine(state: CartState, edited: EditedLine) {
  const { cloud, store, item, previousVariantId, previousQuantity } = edited;
  const entry = state.stores[store.store_id];
  const previous = entry?.items[item.id]?.variant[previousVariantId];
  // The edited line has left the cart meanwhile: adds a new one.
  if (!previous) return addItem(state, edited);

  const added = addItem(state, { ...edited, serviceId: entry.serviceId });
  return removeUnits(
    { ...added, stores: { ...state.stores, ...added.stores }, cloud: state.cloud },
    {
      cloud,
      store,
      itemId: item.id,
      variantId: previousVariantId,
      // The line may have been lowered since: no more than it holds goes with it.
      quantity: Math.min(previousQuantity, previous.quantity),
    },
  );
}
