/*
 * Draws a pressable row that looks like an input, with a text, a required mark and a chevron. It
 * holds no state: opening the sheet and keeping the choice are left to the caller.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { RequiredMark } from "@/components/fields/RequiredMark";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

interface Props {
  /** What is chosen, or what to choose. */
  text: string;
  /**
   * When false, the text is dimmed like a placeholder. The text itself doesn't change, so the
   * caller has to pass the right one.
   */
  isChosen: boolean;
  onPress(): void;
}

/** A field that must be filled by choosing from a sheet. */
export const PickerRow = ({ text, isChosen, onPress }: Props) => (
  <TouchableOpacity
    role="button"
    className="min-h-12 flex-row items-center gap-2 rounded-xl border border-border bg-input px-4"
    onPress={onPress}
  >
    <View className="min-w-0 flex-1 flex-row">
      <TextProximaSoft fontSize={16} className={cn(!isChosen && "text-muted-foreground")}>
        {text}
      </TextProximaSoft>
      <RequiredMark />
    </View>
    <Icon set="Ionicons" name="chevron-down" size={18} className="text-muted-foreground" />
  </TouchableOpacity>
);
