import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  icon: IconName<"Ionicons">;
  /** A translation key or a text, for people who listen. */
  label: string;
  onPress(): void;
}

/** What the screen is for, above its content and clear of a message at the bottom. */
export function FloatingButton({ icon, label, onPress }: Props) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate(label)}
      className="absolute right-5 bottom-14 size-14 items-center justify-center rounded-full border border-background bg-brand shadow-md"
      onPress={onPress}
    >
      <Icon set="Ionicons" name={icon} size={30} className="text-brand-foreground" />
    </TouchableOpacity>
  );
}
