/*
 * Draws a pressable box that shows the chosen value, or the translated label in a muted colour
 * while there is none. It holds no state and opens nothing itself: the parent reacts to the press
 * and passes the new value back.
 */
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /** A translation key: what is chosen here. */
  label: string;
  /**
   * Both undefined and an empty string count as nothing chosen, so an unset part of a birth date
   * shows its label.
   */
  value?: string;
  onPress(): void;
  className?: string;
}

/** Looks like a field, and opens a sheet to choose from. */
export function ChoiceBox({ label, value, onPress, className }: Props) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="combobox"
      aria-label={value ? `${translate(label)}: ${value}` : translate(label)}
      className={cn(
        "h-[50px] flex-row items-center gap-2 rounded-md border border-border bg-input pr-3 pl-[15px]",
        className,
      )}
      onPress={onPress}
    >
      <TextProximaSoft
        fontSize="big"
        numberOfLines={1}
        className={cn("flex-1", !value && "text-muted-foreground")}
      >
        {value || translate(label)}
      </TextProximaSoft>
      <Icon set="Ionicons" name="chevron-down" size={16} className="text-muted-foreground" />
    </TouchableOpacity>
  );
}
