/*
 * Draws the choices of an item: its options, of which one is taken, and its groups of add-ons.
 * Neither block keeps state. Each press builds new choices with the helpers from choices and hands
 * them to onChange, and the parent passes them back in. What an add-on costs, and whether it shows
 * at all, depends on the chosen option.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";
import { sameId } from "@/core/utils/sameId";

import type { AttributeGroup } from "../shared/catalogueRecords";
import { BlockHeader } from "./BlockHeader";
import {
  type Choices,
  chosenAddOns,
  dropAddOn,
  isFull,
  type Offer,
  shownAddOns,
  takeAddOn,
  takeOption,
} from "./choices";
import { SelectItemOption } from "./SelectItemOption";

interface Props {
  offer: Offer;
  choices: Choices;
  onChange(choices: Choices): void;
  /** How often a block was missing a choice, by its title. */
  flashes: Record<string, number>;
}

/** What costs nothing more says nothing. */
const extra = (sign: string, price?: number | null) => (price ? `${sign}${price}` : "");

const isMultiple = (type?: string | null) => type === "checkbox";

/** The kinds of an item, of which one is chosen. */
export function Options({
  offer,
  choices,
  onChange,
  flashes,
  hint,
}: Props & { hint?: ReactElement | false }) {
  // An option with its own option_price shows that as a full price, such as "$12". Otherwise its
  // price shows as a surcharge, such as "+$3", or not at all when it is zero. This block has no
  // title of its own in flashes, so its count is kept under the empty string.
  const translate = useTranslate();
  return (
    <View role="radiogroup" aria-label={translate("select_an_option")}>
      <BlockHeader title={translate("select_an_option")} isRequired flashes={flashes[""]}>
        {hint}
      </BlockHeader>
      <View className="flex-row flex-wrap gap-2">
        {offer.options.map((option) => (
          <SelectItemOption
            key={option.option_id}
            title={option.name}
            price={option.option_price ? `$${option.option_price}` : extra("+$", option.price)}
            formerPrice={option.original_price}
            image={option.image}
            isMultiple={isMultiple(option.input_type)}
            isChecked={sameId(option.option_id, choices.option?.option_id)}
            onPress={() => onChange(takeOption(choices, option, offer))}
          />
        ))}
      </View>
    </View>
  );
}

/** Add-ons that are chosen together, as far as they belong to the option. */
export function AddOnGroup({
  group,
  choices,
  onChange,
  flashes,
}: Omit<Props, "offer"> & { group: AttributeGroup }) {
  const translate = useTranslate();
  const chosen = chosenAddOns(group, choices);
  const { title, min, max } = group;
  const least = min ?? 0;

  // A least and most of 2 say that 2 must be chosen, 2 and 5 give the range, and 0 and 3 say up to
  // 3. A least of 1 gets no sentence, as the required mark already tells it.
  function describe() {
    if (least > 1 && least === max) return translate("must_select_n", { n: least });
    if (least > 1) return translate("must_select_between_min_max", { min: least, max: max ?? "" });
    return least < 1 && (max ?? 0) > least ? translate("can_select_up_to_max", { max: max! }) : "";
  }

  return (
    <View role="group" aria-label={title}>
      <BlockHeader
        title={title}
        isRequired={least > 0 || !!group.required}
        description={describe()}
        flashes={flashes[title]}
      />
      <View className="flex-row flex-wrap gap-2">
        {shownAddOns(group, choices).map((addOn) => {
          const isChecked = chosen.some(({ id }) => sameId(id, addOn.id));
          // Prices can differ by option: with option 12 chosen, the entry "option_12" is looked
          // up. Its price goes before the add-on's general one.
          const own = addOn.pricing?.[`option_${choices.option?.option_id}`];
          const price = own?.price || addOn.price || 0;
          // A full group disables only what isn't checked, so a choice can still be taken back to
          // make room. The former price is left out when it equals the current one.
          return (
            <SelectItemOption
              key={addOn.id}
              title={addOn.name}
              price={extra("+ $", price)}
              formerPrice={own?.original === price ? undefined : own?.original}
              image={addOn.image}
              isMultiple={isMultiple(group.type)}
              isChecked={isChecked}
              disabled={!isChecked && isFull(group, choices)}
              onPress={(checks) =>
                onChange((checks ? takeAddOn : dropAddOn)(choices, group, addOn))
              }
            />
          );
        })}
      </View>
    </View>
  );
}
