/*
 * Edits the info half of the form: category, title, price, tags, the choice chips, description and
 * media. The values belong to the parent, and each control sends back only the field it changes.
 * Media take another way: their state object is passed straight to its section and never goes
 * through `onChange`. The only state kept here is whether the currency sheet is open.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { OptionSheet } from "@/components/choices/OptionSheet";
import { MaterialInput } from "@/components/fields/MaterialInput";
import { TextArea } from "@/components/fields/TextArea";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { kinds, states, types } from "../filter/adOptions";
import { ChoiceChips } from "../filter/ChoiceChips";
import { CURRENCY } from "../parts/MarketPost";
import type { AdInfoValue } from "./AdForm";
import { CategoryField } from "./CategoryField";
import { MediaSection } from "./MediaSection";
import { TagField } from "./TagField";
import type { AdMediaState } from "./useAdMedia";

interface Props {
  /**
   * Always the parent's current values; nothing is copied here, so a change shows only once the
   * parent has merged it.
   */
  value: AdInfoValue;
  /**
   * Receives one field at a time, such as `{ title }`. The parent has to merge it into its latest
   * value, or two quick changes could undo each other.
   */
  onChange(changes: Partial<AdInfoValue>): void;
  media: AdMediaState;
  /** Only an ad that exists has a status to choose. */
  isEditing: boolean;
}

/**
 * Each name is both the stored value and the label. The cast widens it to string, which is the
 * type of `currency` in the form.
 */
const currencies = CURRENCY.map((name) => ({ value: name as string, label: name as string }));

/** What is sold. */
export function InfoTab({ value, onChange, media, isEditing }: Props) {
  // Opened from the button inside the price field, while the sheet itself stands at the end of the
  // form.
  const [isChoosingCurrency, setIsChoosingCurrency] = useState(false);
  // The status chips appear only when editing; a new ad keeps the "published" it started with.
  // Text in the tag field is reported on each keystroke apart from the chosen tags, which is how
  // an unfinished tag can still be sent on saving.
  return (
    <View className="gap-5">
      <CategoryField
        value={value.category_id}
        onChange={(category_id) => onChange({ category_id })}
      />
      <MaterialInput
        label="Title"
        alwayShowLabel
        require
        maxlength={50}
        value={value.title}
        onChangeText={(title) => onChange({ title })}
      />
      <MaterialInput
        label="Price"
        alwayShowLabel
        require
        maxlength={25}
        keyboardType="numeric"
        value={value.price}
        // As it is typed: "1,200" must not become 1.20.
        onChangeText={(price) => onChange({ price })}
        rightIcons={() => (
          <TouchableOpacity
            role="button"
            className="min-h-11 flex-row items-center gap-1 pl-3"
            onPress={() => setIsChoosingCurrency(true)}
          >
            <TextProximaSoft fontSize={17}>{value.currency}</TextProximaSoft>
            <Icon set="Ionicons" name="chevron-down" size={16} className="text-muted-foreground" />
          </TouchableOpacity>
        )}
      />
      <TagField
        text={value.tagInput}
        chosen={value.tag}
        onChangeText={(tagInput) => onChange({ tagInput })}
        onChoose={(tag) => onChange({ tag })}
      />
      <ChoiceChips
        title="commercial"
        options={kinds}
        isChosen={(key) => key === value.commercial}
        onSelect={(commercial) => onChange({ commercial })}
      />
      <ChoiceChips
        title="Item Condition"
        options={types}
        isChosen={(type) => type === value.type}
        onSelect={(type) => onChange({ type })}
      />
      {isEditing && (
        <ChoiceChips
          title="Item Status"
          options={states}
          isChosen={(status) => status === value.status}
          onSelect={(status) => onChange({ status })}
        />
      )}
      <View className="gap-1.5">
        <TextProximaSoft fontSize={17} className="font-bold" code="Description" />
        <TextArea
          value={value.description}
          onChangeText={(description) => onChange({ description })}
          placeholder="White your item description"
          lines={8}
        />
      </View>
      <MediaSection media={media} />
      <OptionSheet
        open={isChoosingCurrency}
        title="Price"
        options={currencies}
        value={value.currency}
        onSelect={(currency) => onChange({ currency })}
        onClose={() => setIsChoosingCurrency(false)}
      />
    </View>
  );
}
