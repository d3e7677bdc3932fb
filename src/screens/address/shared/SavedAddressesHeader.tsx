/*
 * Draws a heading and, when onToggle is given, a button that shows a bin with "edit", or "done"
 * alone during deletion. It keeps no state: a press calls onToggle, and the parent passes the new
 * isDeleting back.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  /** Absent while the list can't be edited. */
  onToggle?(): void;
  /**
   * Read only by the button, so it changes nothing on screen while onToggle is absent.
   */
  isDeleting: boolean;
}

/** The heading of the saved addresses, with the switch to their deletion. */
export const SavedAddressesHeader = ({ onToggle, isDeleting }: Props) => (
  <View className="flex-row items-center justify-between px-4 pt-4 pb-2">
    <TextProximaSoft role="heading" fontSize={16} fontWeight="bold">
      <TextI18n code="save_address" />
    </TextProximaSoft>
    {onToggle && (
      <TouchableOpacity
        role="button"
        hitSlop={12}
        className="flex-row items-center gap-1"
        onPress={onToggle}
      >
        {!isDeleting && (
          <Icon set="Ionicons" name="trash-outline" size={16} className="text-info" />
        )}
        <TextProximaSoft className="font-bold text-info">
          <TextI18n code={isDeleting ? "done" : "edit"} />
        </TextProximaSoft>
      </TouchableOpacity>
    )}
  </View>
);
