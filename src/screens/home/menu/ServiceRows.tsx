/*
 * Lays the services out as wrapping rows of MenuItemOld cells. The taxi's entry takes part of its
 * look from the trip: while the trip is being checked it is faded and can't be pressed, and when
 * one is running it is faded and carries a badge, but a press still works unless the entry is
 * disabled.
 */
import { Platform, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { menuItemName } from "@/core/serviceMenu/menuRoutes";
import { slugs } from "@/core/serviceMenu/services";

import type { Home } from "../useHomeController";
import { MenuItemOld } from "./MenuItemOld";
import type { ServiceEntry } from "./ServiceEntry";
import { toServiceIcon } from "./toServiceIcon";

const isPad = Platform.OS === "ios" && Platform.isPad;

interface Props {
  entries: ServiceEntry[];
  trip: Home["trip"];
}

/** The services in rows, with their names. The taxi's tells whether a trip is running. */
export function ServiceRows({ entries, trip }: Props) {
  const { locale } = useLocale();
  const width = useContentWidth();
  // An icon is a twelfth of the content width, so 30 at a width of 360. On an iPad it is 90 at any
  // width.
  const size = isPad ? 90 : width / 12;
  return (
    <View className="my-5 min-h-[100px] flex-row flex-wrap px-2.5">
      {entries.map(({ entry, disabled, onPress }) => {
        const isTaxi = entry.slug === slugs.taxi;
        const isRiding = isTaxi && !!trip.running;
        const isChecking = isTaxi && trip.isChecking;
        // The trip's fade wins over the disabled one, so a disabled taxi with a running trip shows
        // at 0.3 and not at 0.5. The style goes to the label and the icon's box, while the badge
        // sits outside that box and keeps its full strength.
        const fading = { opacity: isChecking || isRiding ? 0.3 : disabled ? 0.5 : 1 };
        return (
          <MenuItemOld
            key={entry.id}
            label={menuItemName(entry, locale)}
            labelStyles={fading}
            disabled={disabled || isChecking}
            onPress={onPress}
            icon={
              <View>
                <View className="rounded-2xl bg-card p-3" style={fading}>
                  <NetworkFastImage
                    source={toServiceIcon(entry)}
                    contentFit="contain"
                    style={{ width: size, height: size }}
                  />
                </View>
                {isRiding && (
                  <View className="absolute -top-1 -right-1 min-w-5 items-center rounded-full bg-destructive px-1 py-0.5">
                    <TextProximaSoft fontSize={11} className="font-bold text-white">
                      1
                    </TextProximaSoft>
                  </View>
                )}
              </View>
            }
          />
        );
      })}
    </View>
  );
}
