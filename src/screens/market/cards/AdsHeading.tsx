/*
 * Draws the row above a block of ads: a title that takes the free width and, only if the caller
 * passes a handler, a button at the right that leads on.
 */
import { View } from "react-native";

import { Icon } from "@/components/Icon";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

interface Props {
  /**
   * Handed on as a code for the text component to translate, so a ready sentence does not belong
   * here.
   */
  title: TranslationKey;
  /** Leads to the whole list. */
  onShowAll?(): void;
}

/** What a block of ads begins with. */
export const AdsHeading = ({ title, onShowAll }: Props) => (
  <View className="min-h-11 flex-row items-center px-3">
    <TextProximaSoft role="heading" fontSize={16} className="flex-1 font-bold" code={title} />
    {onShowAll && (
      <TouchableOpacity
        role="button"
        className="min-h-11 flex-row items-center gap-1"
        onPress={onShowAll}
      >
        <TextProximaSoft className="text-brand" code="show_all" />
        <Icon set="Ionicons" name="chevron-forward" size={16} className="text-brand" />
      </TouchableOpacity>
    )}
  </View>
);
