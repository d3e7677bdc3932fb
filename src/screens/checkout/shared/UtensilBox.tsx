/*
 * A card that works as one checkbox, with the wish for cutlery held by the parent. Both icons and
 * the first text take their look from isWanted, so nothing changes on screen until the parent
 * passes the new value back.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

interface Props {
  isWanted: boolean;
  /**
   * Gets the value that should hold from now on, the opposite of the one shown: a press while
   * isWanted is true calls it with false.
   */
  onChange(isWanted: boolean): void;
}

/** Whether fork and spoon come with the food. */
export const UtensilBox = ({ isWanted, onChange }: Props) => (
  <TouchableOpacity
    role="checkbox"
    aria-checked={isWanted}
    className="min-h-16 flex-row items-center gap-3 rounded-xl border border-border bg-card p-3"
    onPress={() => onChange(!isWanted)}
  >
    <Icon
      set="Ionicons"
      name="restaurant"
      size={24}
      className={isWanted ? "text-brand" : "text-muted-foreground"}
    />
    <View className="min-w-0 flex-1">
      <TextProximaSoft code="msg_uncheck_utensil" className={cn(isWanted && "text-brand")} />
      <TextProximaSoft code="msg_join_us" fontSize="small" className="text-muted-foreground" />
    </View>
    <Icon
      set="Ionicons"
      name={isWanted ? "checkmark-circle" : "ellipse-outline"}
      size={26}
      className={isWanted ? "text-brand" : "text-muted-foreground"}
    />
  </TouchableOpacity>
);
