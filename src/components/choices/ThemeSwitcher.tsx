/*
 * Pairs an icon button with the theme sheet and keeps only whether that sheet is open. The theme
 * itself is read and changed inside `ThemeModal`.
 */
import { useState } from "react";

import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Icon } from "../pictures/Icon";
import { ThemeModal } from "./ThemeModal";

export function ThemeSwitcher() {
  const translate = useTranslate();
  // `onClose` must set this back to false: if it stayed true, a later press would change no state.
  const [visible, setVisible] = useState(false);
  return (
    <>
      <TouchableOpacity
        role="button"
        aria-label={translate("theme_color")}
        className="-my-2.5 px-4 py-2.5"
        onPress={() => setVisible(true)}
      >
        <Icon set="Entypo" name="adjust" size={24} />
      </TouchableOpacity>
      <ThemeModal visible={visible} onClose={() => setVisible(false)} />
    </>
  );
}
