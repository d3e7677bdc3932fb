import type { CartVariant } from "@/core/store/cart";
import type { AttributeItem, ItemOption } from "@/core/store/records";
import { sameId } from "@/core/utils/sameId";

import type { AttributeGroup } from "../shared/catalogueRecords";

/** What an item has to choose from. */
export interface Offer {
  options: ItemOption[];
  attributes: AttributeGroup[];
}

export interface Choices {
  option?: ItemOption;
  /** By the title of their group, also those that wait for another option. */
  addOns: Record<string, AttributeItem[]>;
}

/** Some add-ons are offered with one option only. */
const belongsTo = (option?: ItemOption) => (addOn: AttributeItem) =>
  addOn.option_id == null || sameId(addOn.option_id, option?.option_id);

const isAmong = (list: AttributeItem[], { id }: AttributeItem) =>
  list.some((addOn) => sameId(addOn.id, id));

/** 0 counts as 1. */
const mostOf = ({ max }: AttributeGroup) => (max == null ? Infinity : Math.max(1, max));

export const shownAddOns = ({ items }: AttributeGroup, { option }: Choices) =>
  items.filter(belongsTo(option));

export const chosenAddOns = ({ title }: AttributeGroup, { option, addOns }: Choices) =>
  (addOns[title] ?? []).filter(belongsTo(option));

/** A full group takes no more. One that takes a single add-on exchanges it. */
export const isFull = (group: AttributeGroup, choices: Choices) =>
  mostOf(group) > 1 && chosenAddOns(group, choices).length >= mostOf(group);

/** Drops the earliest add-ons of a group that holds too many for its option. */
function trim(choices: Choices, group: AttributeGroup): Choices {
  const chosen = chosenAddOns(group, choices);
  const surplus = chosen.slice(0, Math.max(0, chosen.length - mostOf(group)));
  if (!surplus.length) return choices;
  const kept = choices.addOns[group.title]!.filter((addOn) => !isAmong(surplus, addOn));
  return { ...choices, addOns: { ...choices.addOns, [group.title]: kept } };
}

export const takeOption = (choices: Choices, option: ItemOption, { attributes }: Offer) =>
  attributes.reduce(trim, { ...choices, option });

export function takeAddOn(choices: Choices, group: AttributeGroup, addOn: AttributeItem) {
  const others = (choices.addOns[group.title] ?? []).filter(({ id }) => !sameId(id, addOn.id));
  return trim(
    { ...choices, addOns: { ...choices.addOns, [group.title]: [...others, addOn] } },
    group,
  );
}

export function dropAddOn(choices: Choices, { title }: AttributeGroup, addOn: AttributeItem) {
  const others = (choices.addOns[title] ?? []).filter(({ id }) => !sameId(id, addOn.id));
  return { ...choices, addOns: { ...choices.addOns, [title]: others } };
}

const isDefault = (choice: { default?: string | null }) => choice.default === "Yes";

/** The choices of the cart's line that is being changed, or else the item's defaults. */
export function startingChoices({ options, attributes }: Offer, line?: CartVariant): Choices {
  const chosen = line?.option;
  const option =
    options.find(({ option_id }) => sameId(option_id, chosen?.option_id)) ??
    options.find(isDefault);
  const isChosen = line?.attributes
    ? (addOn: AttributeItem) => isAmong(line.attributes!, addOn)
    : isDefault;
  const addOns: Choices["addOns"] = {};
  for (const { title, items } of attributes) {
    const chosenItems = items.filter(isChosen);
    if (chosenItems.length) addOns[title] = chosenItems;
  }
  return attributes.reduce(trim, { option, addOns });
}

/** The cart's line holds them in the order in which they were chosen. */
export const lineAddOns = ({ option, addOns }: Choices) =>
  Object.values(addOns).flat().filter(belongsTo(option));

function isMissing(group: AttributeGroup, choices: Choices) {
  const least = Math.max(group.min ?? 0, group.required ? 1 : 0);
  return shownAddOns(group, choices).length > 0 && chosenAddOns(group, choices).length < least;
}

/** The title of each group that still needs a choice. The options are "". */
export const missingChoices = ({ options, attributes }: Offer, choices: Choices) => [
  ...(options.length && !choices.option ? [""] : []),
  ...attributes.filter((group) => isMissing(group, choices)).map(({ title }) => title),
];
