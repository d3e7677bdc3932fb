import type { Id } from "@/core/utils/sameId";

/** What to do when an item is not available: one of them is set. */
export interface AlternateItem {
  cancelItem?: boolean;
  cancelOrder?: boolean;
  contactMe?: boolean;
}

type NotAvailable = "item" | "order" | "cont" | "";

export function getNotAvailable(alternateItem?: AlternateItem): NotAvailable {
  if (alternateItem?.cancelItem) return "item";
  if (alternateItem?.cancelOrder) return "order";
  return alternateItem?.contactMe ? "cont" : "";
}

/** The key of a cart line: the same item with the same choices is the same line. */
export function generateVariantId({
  cloud,
  store,
  item,
  option,
  attributes = [],
  specialInstruction,
  notAvailable,
}: {
  cloud?: { id: Id };
  store: { store_id: Id };
  item: { id: Id };
  option?: { option_id: Id };
  attributes?: { id: Id }[];
  specialInstruction?: string;
  notAvailable?: NotAvailable;
}) {
  const addOns = attributes.map(({ id }) => Number(id)).toSorted((one, other) => one - other);
  const parts: Id[] = [store.store_id, item.id];
  if (option) parts.push(option.option_id);
  if (addOns.length) parts.push(addOns.join(":"));
  if (specialInstruction) parts.push(specialInstruction.toLowerCase().trim());
  if (notAvailable) parts.push(notAvailable);
  return `${cloud ? `c-${cloud.id}-` : ""}${parts.join("_")}`;
}
