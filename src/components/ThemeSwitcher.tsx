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
        accessibilityRole="button"
        aria-label={translate("theme_color")}
        className="px-4"
        hitSlop={10}
        onPress={() => setVisible(true)}
      >
        <Icon set="Entypo" name="adjust" size={24} className="text-foreground" />
      </TouchableOpacity>
      <ThemeModal visible={visible} onClose={() => setVisible(false)} />
    </>
  );
}
