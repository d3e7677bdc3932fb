/*
 * Lays earlier search terms over the content below the search field, in the order they are given.
 * It is positioned absolutely, 63 pixels down from its parent's top, so the parent must hold the
 * field at that top for the two to line up. A press hands back the term as it is, and showing or
 * hiding the list is left to the caller.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";

interface Props {
  /**
   * The term itself is the React key, so the terms have to be distinct.
   */
  terms: string[];
  onPress(term: string): void;
}

/** In a browser the press would leave the field first, which searches for what was half typed. */
const keepingFocus = { onMouseDown: (event: Event) => event.preventDefault() };

/** Earlier searches, above everything else while the person types. */
export const SearchHistory = ({ terms, onPress }: Props) => (
  <View
    {...(keepingFocus as object)}
    className="absolute inset-x-[15px] top-[63px] z-10 rounded-xl border border-border bg-popover py-1"
    style={StyleHelper.shadow(5, 0.2)}
  >
    {terms.map((term) => (
      <TouchableOpacity
        key={term}
        role="button"
        className="min-h-11 flex-row items-center gap-3 px-4"
        onPress={() => onPress(term)}
      >
        <Icon
          set="MaterialCommunityIcons"
          name="history"
          size={20}
          className="text-muted-foreground"
        />
        <TextProximaSoft numberOfLines={1} className="flex-1 text-muted-foreground">
          {term}
        </TextProximaSoft>
        <Icon set="Feather" name="arrow-up-left" size={18} className="text-muted-foreground" />
      </TouchableOpacity>
    ))}
  </View>
);
