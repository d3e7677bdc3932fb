import type { Context } from "hono";

import { say } from "../answers";
import { toCents } from "../money";
import { type Choice, choicesOf } from "./choices";
import type { Goods } from "./createMenu";

/** Ids of an item's options, and of its add-ons over all groups. */
const optionId = ({ id }: Pick<Goods, "id">, index: number) => id * 100 + index;
const addOnId = ({ id }: Pick<Goods, "id">, index: number) => id * 100 + 20 + index;

const ownPrice = ({ price }: Goods, { share }: Choice) => (share ? toCents(price * share) : 0);

/** What can be chosen with an item, as the app reads it. */
export function toOptions(c: Context, item: Goods) {
  const { options = [], groups = [] } = choicesOf(item.emoji) ?? {};
  let place = 0;
  return {
    options: options.map((option, index) => ({
      option_id: optionId(item, index),
      name: say(c, option.name),
      price: option.price ?? 0,
      option_price: ownPrice(item, option),
      original_price: null,
      default: option.isDefault ? "Yes" : "No",
    })),
    attributes: groups.map(({ title, items, ...limits }) => ({
      ...limits,
      title: say(c, title),
      type: limits.max === 1 ? "radio" : "checkbox",
      items: items.map((addOn) => ({
        id: addOnId(item, place++),
        name: say(c, addOn.name),
        price: addOn.price ?? 0,
        pricing: Object.fromEntries(
          (addOn.prices ?? []).map((price, index) => [
            `option_${optionId(item, index)}`,
            { price, original: null },
          ]),
        ),
        option_id: addOn.onlyWith === undefined ? null : optionId(item, addOn.onlyWith),
        default: addOn.isDefault ? "Yes" : "No",
      })),
    })),
  };
}

/** What one of an item costs with the chosen ids, or nothing when they don't belong to it. */
export function priceOf(item: Goods, chosen: readonly number[]) {
  const { options = [], groups = [] } = choicesOf(item.emoji) ?? {};
  const optionIndex = options.findIndex((_, index) => chosen.includes(optionId(item, index)));
  const option = options[optionIndex];
  if (options.length && !option) return undefined;

  let place = 0;
  let price = option ? ownPrice(item, option) || item.price + (option.price ?? 0) : item.price;
  let known = option ? 1 : 0;
  for (const { items, min = 0, max = Infinity } of groups) {
    const taken = items.filter(() => chosen.includes(addOnId(item, place++)));
    const isOdd = taken.some(({ onlyWith = optionIndex }) => onlyWith !== optionIndex);
    if (isOdd || taken.length < min || taken.length > max) return undefined;
    known += taken.length;
    for (const addOn of taken) price += addOn.prices?.[optionIndex] ?? addOn.price ?? 0;
  }
  return known === chosen.length ? toCents(price) : undefined;
}

/** What someone takes who doesn't mind: the first option, and of each group no more than it asks. */
export function usualChoice(item: Pick<Goods, "id" | "emoji">) {
  const { options = [], groups = [] } = choicesOf(item.emoji) ?? {};
  let place = 0;
  const addOns = groups.flatMap(({ items, min = 0 }) => {
    const first = place;
    place += items.length;
    return Array.from({ length: min }, (_, index) => addOnId(item, first + index));
  });
  return options.length ? [optionId(item, 0), ...addOns] : addOns;
}
