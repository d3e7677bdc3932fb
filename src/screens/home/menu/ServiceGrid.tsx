/*
 * Places each service's picture absolutely on a grid whose square unit comes from the content
 * width. An entry's x, y, w and h count such units. The container needs its explicit height, since
 * absolute children give it none.
 */
import { View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { useLocale } from "@/core/i18n/useLocale";
import { menuItemName } from "@/core/serviceMenu/menuRoutes";

import { MenuItem } from "./MenuItem";
import type { ServiceEntry } from "./ServiceEntry";
import { toServiceIcon } from "./toServiceIcon";

/** The grid has 20 columns and 10 rows. */
const columns = 20;
const rows = 10;
const gap = 5;

/** The services where the server has placed them, by their pictures alone. */
export function ServiceGrid({ entries }: { entries: ServiceEntry[] }) {
  const { locale } = useLocale();
  // A content width of 425 gives a unit of (425 - 25) / 20 = 20, and so a grid 200 high.
  const unit = (useContentWidth() - 25) / columns;
  return (
    <View className="mx-2.5 mt-2.5" style={{ height: rows * unit }}>
      {entries.map(({ entry, disabled, onPress }) => {
        // Here x counts down from the top and y across from the left. At a unit of 20, x 2, y 5, w
        // 4 and h 3 give top 45, left 105, width 75 and height 55.
        const { x = 0, y = 0, w = 0, h = 0 } = entry;
        const icon = {
          width: 0.85 * unit * w,
          height: 0.85 * unit * h,
          opacity: disabled ? 0.5 : 1,
        };
        return (
          <MenuItem
            key={entry.id}
            label={menuItemName(entry, locale)}
            disabled={disabled}
            onPress={onPress}
            icon={
              <NetworkFastImage
                source={toServiceIcon(entry, icon.width)}
                contentFit="contain"
                style={icon}
              />
            }
            style={{
              position: "absolute",
              top: x * unit + gap,
              left: y * unit + gap,
              width: unit * w - gap,
              height: unit * h - gap,
            }}
          />
        );
      })}
    </View>
  );
}
