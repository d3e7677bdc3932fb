/*
 * Shows an input for a free tag and, below it, the tags chosen from a fetched list. Both values
 * belong to the caller, and only the sheet's openness is held here. Each tap on a chip in the
 * sheet goes out at once, so the sheet's button has nothing left to do but close it.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { MaterialInput } from "@/components/fields/MaterialInput";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { ChoiceChips } from "../filter/ChoiceChips";
import { tagsQuery } from "../parts/marketLists";

interface Props {
  /** A tag in the person's own words, beside the chosen ones. */
  text: string;
  chosen: string[];
  onChangeText(text: string): void;
  /**
   * Gets the whole new list and not just the tapped tag: with "a" and "b" chosen, a tap on "a"
   * gives ["b"], and a tap on "c" gives ["a", "b", "c"].
   */
  onChoose(tags: string[]): void;
}

export function TagField({ text, chosen, onChangeText, onChoose }: Props) {
  const translate = useTranslate();
  // Empty until the list has arrived. Until then the input has no button for the sheet, and free
  // text is the only way to give a tag.
  const { data: tags = [] } = useQuery(tagsQuery);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // A tag without a name gets no chip, because the name is both the value and the label.
  return (
    <View>
      <MaterialInput
        label="Tags"
        alwayShowLabel
        maxlength={25}
        value={text}
        onChangeText={onChangeText}
        rightIcons={() =>
          tags.length ? (
            <TouchableOpacity
              role="button"
              className="min-h-11 flex-row items-center gap-1 pl-3"
              onPress={() => setIsOpen(true)}
            >
              <TextProximaSoft code="Select_more" />
              <Icon
                set="Ionicons"
                name="chevron-down"
                size={16}
                className="text-muted-foreground"
              />
            </TouchableOpacity>
          ) : (
            <View />
          )
        }
      />
      {chosen.length > 0 && (
        <TextProximaSoft className="pt-1 text-muted-foreground">
          {chosen.join(", ")}
        </TextProximaSoft>
      )}
      <Sheet open={isOpen} label={translate("select_tag")} onClose={close}>
        <SheetTitle title="select_tag" />
        <View className="gap-5 px-4">
          <ChoiceChips
            options={tags.flatMap(({ name }) => (name ? { value: name, label: name } : []))}
            isChosen={(name) => chosen.includes(name)}
            onSelect={(name) =>
              onChoose(
                chosen.includes(name) ? chosen.filter((tag) => tag !== name) : [...chosen, name],
              )
            }
          />
          <Button tone="brand" title="ok" onPress={close} />
        </View>
      </Sheet>
    </View>
  );
}
