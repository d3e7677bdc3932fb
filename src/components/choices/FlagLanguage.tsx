/*
 * Draws the icon string it is given as text inside a bordered circle and passes each press to the
 * caller. It neither reads nor changes the current language, so its owner must supply the flag and
 * the action.
 */
import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { TextProximaSoft } from "../text/TextProximaSoft";

/** The round button with the flag of the app's language. */
export function FlagLanguage({ icon, onPress }: { icon: string; onPress(): void }) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("change_language")}
      className="m-4 size-10 items-center justify-center rounded-full border-2 border-brand bg-secondary"
      onPress={onPress}
    >
      <TextProximaSoft fontSize={18} className="web:font-language-flags">
        {icon}
      </TextProximaSoft>
    </TouchableOpacity>
  );
}
