import { useState } from "react";
import { TouchableOpacity } from "react-native";

import { translateSync } from "@/core/i18n/I18n";
import { useLocale } from "@/core/i18n/useLocale";

import { Icon } from "./Icon";
import { ThemeModal } from "./ThemeModal";

export function ThemeSwitcher() {
  const { locale } = useLocale();
  const [visible, setVisible] = useState(false);
  return (
    <>
      <TouchableOpacity
        role="button"
        aria-label={translateSync("theme_color", { locale })}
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
