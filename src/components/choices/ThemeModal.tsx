import { Switch, View } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Row } from "../layout/Row";
import { Sheet } from "../overlays/Sheet";
import { Icon } from "../pictures/Icon";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { useTheme } from "../theme/ThemeProvider";

const title = "Theme Color";

/** Every choice shows at once, behind the sheet and in it. */
export function ThemeModal({ visible, onClose }: { visible: boolean; onClose(): void }) {
  const translate = useTranslate();
  const { color, dim, setTheme } = useTheme();
  const options = [
    { value: "light", name: translate("light_mode") },
    { value: "dark", name: translate("dark_mode") },
    {
      value: "system",
      name: translate("use_device_settings"),
      description: translate("use_device_settings_desc"),
    },
  ] as const;
  const dimDisplay = translate("dim_display");

  return (
    <Sheet open={visible} label={title} onClose={onClose}>
      <View className="gap-8 px-4 pt-4 pb-4">
        <TextProximaSoft role="heading" className="text-center text-xl font-bold">
          {title}
        </TextProximaSoft>
        <View role="radiogroup" aria-label={title} className="gap-3">
          {options.map(({ value, name, ...option }) => (
            <TouchableOpacity
              key={value}
              role="radio"
              aria-checked={value === color}
              aria-label={name}
              className="min-h-14 flex-row items-center gap-3 rounded-lg border border-border p-4"
              onPress={() => setTheme({ color: value, dim })}
            >
              <View className="flex-1 gap-1">
                <TextProximaSoft className="text-lg font-bold">{name}</TextProximaSoft>
                {"description" in option && (
                  <TextProximaSoft className="text-muted-foreground">
                    {option.description}
                  </TextProximaSoft>
                )}
              </View>
              {value === color && (
                <Icon
                  set="MaterialCommunityIcons"
                  name="check-circle"
                  size={24}
                  className="text-brand"
                />
              )}
            </TouchableOpacity>
          ))}
        </View>
        <TextProximaSoft role="heading" className="text-xl font-bold">
          {translate("dark_option")}
        </TextProximaSoft>
        <Row middle className="min-h-14 gap-3 rounded-lg border border-border p-4">
          <TextProximaSoft className="flex-1 text-lg font-bold">{dimDisplay}</TextProximaSoft>
          <Switch
            accessibilityLabel={dimDisplay}
            value={dim}
            trackColorOnClassName="accent-brand"
            trackColorOffClassName="accent-muted"
            onValueChange={(next) => setTheme({ color: color || "system", dim: next })}
          />
        </Row>
      </View>
    </Sheet>
  );
}
