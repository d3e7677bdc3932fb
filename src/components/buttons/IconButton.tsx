import { type TouchableOpacityProps, View } from "react-native";

import { cn } from "@/core/cn";
import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Spinner } from "../layout/tinted";
import { Icon, type IconName, type IconSet } from "../pictures/Icon";
import { TouchableOpacity } from "./TouchableOpacity";

type Props<Set extends IconSet, Key extends string> = Pick<
  TouchableOpacityProps,
  "disabled" | "onPress" | "style"
> & {
  set: Set;
  icon: IconName<Set>;
  /** A translation key or a text, for people who listen. */
  label: Code<Key>;
  /** "overlay" stands out from a picture or a map. */
  look?: keyof typeof looks;
  /** For what is on or off, such as a heart. */
  isOn?: boolean;
  /** Shows a spinner, and takes no presses. */
  isBusy?: boolean;
  /** Of the icon. */
  size?: number;
  /** Places the button. */
  className?: string;
  iconClassName?: string;
};

const looks = {
  plain: "",
  round: "rounded-full bg-muted",
  overlay: "rounded-full bg-background/90 shadow-md",
};

/** An icon that is pressed, with the room for a finger around it. */
export function IconButton<Set extends IconSet, Key extends string>({
  set,
  icon,
  label,
  look = "plain",
  isOn,
  isBusy = false,
  disabled = false,
  size = 22,
  className,
  iconClassName,
  ...props
}: Props<Set, Key>) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role={isOn === undefined ? "button" : "checkbox"}
      aria-checked={isOn}
      aria-label={translate(label as string)}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      className={cn("size-11 items-center justify-center", disabled && "opacity-50", className)}
      {...props}
    >
      <View className={cn("size-9 items-center justify-center", looks[look])}>
        {isBusy ? (
          <Spinner size="small" className={cn("text-foreground", iconClassName)} />
        ) : (
          <Icon set={set} name={icon} size={size} className={iconClassName} />
        )}
      </View>
    </TouchableOpacity>
  );
}
