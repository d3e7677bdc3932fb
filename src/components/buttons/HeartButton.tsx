import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Icon } from "../pictures/Icon";
import { TouchableOpacity } from "./TouchableOpacity";

interface Props {
  isOn: boolean;
  isBusy: boolean;
  /** Of the heart while it is on, and while it is off. */
  colors: readonly [on: string, off: string];
  /** Draws only its line while it is off. */
  isHollow?: boolean;
  onPress(): void;
  /** Places it. */
  className?: string;
}

/** Keeps what it stands on among the person's favourites, or no longer. */
export function HeartButton({ isOn, isBusy, colors, isHollow, onPress, className }: Props) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="checkbox"
      aria-label={translate("favorites")}
      aria-checked={isOn}
      aria-busy={isBusy}
      className={cn("size-11 items-center justify-center", className)}
      onPress={onPress}
    >
      <Icon
        set="Ionicons"
        name={isHollow && !isOn ? "heart-outline" : "heart"}
        size={22}
        color={colors[isOn ? 0 : 1]}
        className={cn("drop-shadow", isBusy && "opacity-50")}
      />
    </TouchableOpacity>
  );
}
