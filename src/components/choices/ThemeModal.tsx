/*
 * Shows a sheet with a radio row for each colour mode and a switch for dimming. Both values come
 * from `useTheme` and go back through `setTheme`, so the sheet holds no copy of them. Neither
 * control calls `onClose`, so a choice by itself doesn't ask the sheet to close.
 */
import { View } from "react-native";

import { Toggle } from "../fields/Toggle";
import { ListRow } from "../lists/ListRow";
import { Sheet } from "../overlays/Sheet";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { useTheme } from "../theme/ThemeProvider";

const title = "Theme Color";
/**
 * `value` is what `setTheme` gets and what is compared with `color`, while `name` is a translation
 * key. A `description` reaches its row through the spread.
 */
const options = [
  { value: "light", name: "light_mode" },
  { value: "dark", name: "dark_mode" },
  { value: "system", name: "use_device_settings", description: "use_device_settings_desc" },
] as const;
const card = "rounded-lg border border-border";

/** Every choice shows at once, behind the sheet and in it. */
export function ThemeModal({ visible, onClose }: { visible: boolean; onClose(): void }) {
  // `setTheme` takes both values together, so each control sends the other's current one along:
  // choosing light while `dim` is true sends light and true. While `color` is empty, no row is
  // marked and the switch sends "system" in its place.
  const { color, dim, setTheme } = useTheme();

  return (
    <Sheet open={visible} label={title} onClose={onClose}>
      <View className="gap-8 px-4 pt-4 pb-4">
        <TextProximaSoft role="heading" className="text-center text-xl font-bold">
          {title}
        </TextProximaSoft>
        <View role="radiogroup" aria-label={title} className="gap-3">
          {options.map(({ value, name, ...option }) => (
            <ListRow
              key={value}
              {...option}
              title={<TextProximaSoft code={name} className="text-lg font-bold" />}
              isChosen={value === color}
              className={card}
              onPress={() => setTheme({ color: value, dim })}
            />
          ))}
        </View>
        <TextProximaSoft role="heading" code="dark_option" className="text-xl font-bold" />
        <ListRow
          title={<TextProximaSoft code="dim_display" className="text-lg font-bold" />}
          right={
            <Toggle
              label="dim_display"
              isOn={dim}
              onChange={(next) => setTheme({ color: color || "system", dim: next })}
            />
          }
          className={card}
        />
      </View>
    </Sheet>
  );
}
