/*
 * Turns raw items and their options into records with real numbers and flags, so that later sums
 * don't join texts. Each reader copies its record and overwrites the fields it converts, leaving
 * the rest untouched. readItems and readOptions take whole lists and run the single readers on
 * each entry; an item's nested store goes through readStore.
 */
import { entriesOf, listOf } from "@/core/api/answers";
import type { AttributeItem, ItemOption, ItemRecord } from "@/core/store/records";
import { isSet, readFlag } from "@/core/utils/flags";
import { toNumber } from "@/core/utils/money";

import type { AttributeGroup, ItemOptions } from "./catalogueRecords";
import { readStore } from "./readStore";

// The cart counts with these records, and the server writes a number now as one and now as text.

/** Nothing for an item without a price: nobody can buy it. */
export function readItem(item: ItemRecord): ItemRecord | undefined {
  // Only undefined is turned away, so a price that reads as 0 keeps its item.
  const price = toNumber(item.price);
  if (price === undefined || item.id == null) return undefined;
  // The spread must come first, or the raw values would replace the converted ones.
  return {
    ...item,
    store: item.store && readStore(item.store),
    price,
    original_price: toNumber(item.original_price),
    min_order: toNumber(item.min_order),
    max_order: toNumber(item.max_order),
    enabled_stock: isSet(item.enabled_stock),
    stock: toNumber(item.stock),
    allow_instruction: readFlag(item.allow_instruction),
    is_showcase: readFlag(item.is_showcase),
    galleries: entriesOf(item.galleries).map((entry) => ({
      ...entry,
      has_video: isSet(entry.has_video),
    })),
  };
}

/**
 * An unreadable item becomes an empty list, which flatMap flattens away: three items with one
 * lacking a price give two.
 */
export const readItems = (items: ItemRecord[]) => items.flatMap((item) => readItem(item) ?? []);

/**
 * Accepts partial options and keeps the caller's other fields and their types.
 */
export const readOption = <Option extends Partial<ItemOption>>(option: Option) => ({
  ...option,
  price: toNumber(option.price),
  option_price: toNumber(option.option_price),
  original_price: toNumber(option.original_price),
});

/**
 * Here pricing is a table keyed by option. An empty entry yields undefined prices instead of
 * throwing, and no table at all yields an empty object.
 */
export const readAddOn = ({ pricing, ...addOn }: AttributeItem): AttributeItem => ({
  ...addOn,
  price: toNumber(addOn.price),
  pricing: Object.fromEntries(
    Object.entries(pricing ?? {}).map(([option, entry]) => [
      option,
      { price: toNumber(entry?.price), original: toNumber(entry?.original) },
    ]),
  ),
});

const readGroup = (group: AttributeGroup): AttributeGroup => ({
  ...group,
  title: group.title ?? "",
  items: listOf<AttributeItem>(group.items ?? []).map(readAddOn),
  min: toNumber(group.min),
  max: toNumber(group.max),
  required: isSet(group.required),
});

/**
 * Missing lists become empty ones, so callers may read their length without a check.
 */
export const readOptions = ({ options, attributes }: ItemOptions) => ({
  options: listOf<ItemOption>(options ?? []).map(readOption),
  attributes: listOf<AttributeGroup>(attributes ?? []).map(readGroup),
});
