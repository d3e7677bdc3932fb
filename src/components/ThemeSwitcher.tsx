/*
 * Shows an icon button that opens the theme dialog. The open state lives here: a press sets it,
 * and the dialog's close callback clears it, so the dialog itself only has to report that it
 * should close.
 */
import { useState } from "react";

import { useTranslate } from "@/core/i18n/useTranslate";

import { Icon } from "./Icon";
import { ThemeModal } from "./ThemeModal";
import { TouchableOpacity } from "./TouchableOpacity";

export function ThemeSwitcher() {
  const translate = useTranslate();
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
