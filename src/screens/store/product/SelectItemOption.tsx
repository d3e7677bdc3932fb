/*
 * Draws one choice as a pill that acts as a radio button or a checkbox. It keeps no state: the
 * parent says whether it is checked, and a press reports the opposite of that. Colours, icon and
 * accessibility state all follow the same flag, so they can't disagree.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

interface Props {
  title?: string | null;
  /** With its sign and currency. */
  price?: string;
  /**
   * Shown struck through after the price; null and 0 show nothing.
   */
  formerPrice?: number | null;
  image?: string | null;
  /** One of several that may be chosen together. */
  isMultiple?: boolean;
  isChecked: boolean;
  disabled?: boolean;
  /**
   * Gets the state that the press asks for: true when it was unchecked, false when it was checked.
   * A parent that wants radio behaviour must decide what false means.
   */
  onPress(isChecked: boolean): void;
}

/** Something to choose with an item. */
export function SelectItemOption({
  title,
  price = "",
  formerPrice,
  image,
  isMultiple = false,
  isChecked,
  disabled = false,
  onPress,
}: Props) {
  const text = isChecked ? "text-brand-foreground" : "text-foreground";
  // Squares for choices that may be combined, circles for those that exclude each other.
  const icon = isMultiple
    ? isChecked
      ? "checkbox"
      : "square-outline"
    : isChecked
      ? "radio-button-on"
      : "radio-button-off";
  // The label joins title and price, as in "Large +$1", and is trimmed so that a missing price
  // leaves no space at its end. The former price is not part of it. Tests find the choices by this
  // label and role.
  return (
    <TouchableOpacity
      role={isMultiple ? "checkbox" : "radio"}
      aria-checked={isChecked}
      aria-label={`${title ?? ""} ${price}`.trim()}
      disabled={disabled}
      className={cn(
        "min-h-11 max-w-full flex-row items-center gap-2 rounded-full border px-3 py-1.5",
        isChecked ? "border-brand bg-brand" : "border-border",
        disabled && "opacity-40",
      )}
      onPress={() => onPress(!isChecked)}
    >
      <Icon
        set="Ionicons"
        name={icon}
        size={18}
        className={isChecked ? text : "text-muted-foreground"}
      />
      <TextProximaSoft className={cn("shrink", text)}>
        {title}
        {!!price && <TextProximaSoft className="font-medium">{` ${price}`}</TextProximaSoft>}
        {!!formerPrice && (
          <TextProximaSoft fontSize="small" className="line-through opacity-80">
            {` $${formerPrice}`}
          </TextProximaSoft>
        )}
      </TextProximaSoft>
      {!!image && (
        <View className="overflow-hidden rounded-md bg-background">
          <NetworkFastImage
            source={{ uri: image, width: 60, height: 60 }}
            contentFit="contain"
            className="size-10"
          />
        </View>
      )}
    </TouchableOpacity>
  );
}
