/*
 * Draws five star buttons from one number that the caller holds. A press only reports the star's
 * number through `onChange`, and the stars change once the caller passes the new value back.
 */
import { View } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Icon } from "../pictures/Icon";

/**
 * With a value of 3, stars 1 to 3 are filled, but only star 3 is checked, since a radio group has
 * one choice. With 0, none is filled or checked.
 */
interface Props {
  /** 0 before the person has chosen. */
  value: number;
  /**
   * Gets 1 to 5, also when that star is the current value, so a press can't take the rating back
   * to 0.
   */
  onChange(value: number): void;
  disabled?: boolean;
  /** What is rated, for people who listen: a translation key or a text. */
  label?: string;
}

/** Gives one to five stars. */
export function RatingInput({ value, onChange, disabled, label = "rating" }: Props) {
  const translate = useTranslate();
  return (
    <View role="radiogroup" aria-label={translate(label)} className="flex-row justify-center gap-1">
      {[1, 2, 3, 4, 5].map((star) => (
        <TouchableOpacity
          key={star}
          role="radio"
          aria-label={String(star)}
          aria-checked={star === value}
          disabled={disabled}
          className="size-11 items-center justify-center"
          onPress={() => onChange(star)}
        >
          <Icon
            set="Ionicons"
            name={star <= value ? "star" : "star-outline"}
            size={32}
            className={cn(star <= value ? "text-warning" : "text-muted-foreground")}
          />
        </TouchableOpacity>
      ))}
    </View>
  );
}
