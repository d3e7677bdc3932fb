/*
 * Lays out modules and services as one grid of icons, four to a row, and hands a pressed item back
 * to the caller. Both lists pass the same filter and are drawn by the same cell; they differ only
 * in the callback that a press reaches. Until there are services, a spinner stands in for the
 * whole grid.
 */
import { Platform, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { FitText } from "@/components/text/FitText";
import { useLocale } from "@/core/i18n/useLocale";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { AppUtils } from "@/core/utils/AppUtils";
import { device } from "@/core/utils/device";

interface Props {
  services?: ServiceMenuItem[];
  modules?: ServiceMenuItem[];
  disabled?: boolean;
  onPress(service: ServiceMenuItem): void;
  onPressModule(module: ServiceMenuItem): void;
}

/**
 * An item needs a truthy is_active and no spotlight with a truthy id.
 */
const isShown = ({ is_active, spotlight }: ServiceMenuItem) => !!is_active && !spotlight?.id;

/** What guests may look around in: the modules first, then the services. */
export function ServiceMenu({
  services = [],
  modules = [],
  disabled = false,
  onPress,
  onPressModule,
}: Props) {
  // The unfiltered services decide, so modules that are already there wait behind the spinner too.
  if (!services.length)
    return (
      <View className="min-h-[190px] justify-center rounded-2xl border border-border bg-card">
        <Spinner />
      </View>
    );

  // Takes the callback first and returns the function that map needs, so one definition serves
  // both lists. Keys only have to be unique within their own list: a module and a service may
  // share an id.
  const toCell = (open: (item: ServiceMenuItem) => void) => (item: ServiceMenuItem) => (
    <Cell key={item.id} item={item} disabled={disabled} onPress={() => open(item)} />
  );
  return (
    <View className="flex-row flex-wrap rounded-2xl border border-border bg-card px-[13px]">
      {modules.filter(isShown).map(toCell(onPressModule))}
      {services.filter(isShown).map(toCell(onPress))}
    </View>
  );
}

// A browser's window may be much wider than a phone.
const iconSize = Platform.OS === "ios" && Platform.isPad ? 90 : Math.min(device.width / 13, 48);

interface CellProps {
  item: ServiceMenuItem;
  disabled: boolean;
  onPress(): void;
}

/**
 * Draws one item at a quarter of the row's width. Outside the iPad the icon is a thirteenth of the
 * device's width and at most 48: a width of 390 gives 30, and from 624 up it stays at 48.
 */
function Cell({ item, disabled, onPress }: CellProps) {
  const { locale } = useLocale();
  // The item's plain name is handed over as the last argument, beside the one for the current
  // locale.
  const name = AppUtils.getLocaleField(item, "name", locale, item.name);
  return (
    <Animated.View entering={FadeIn} className="w-1/4">
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={name}
        disabled={disabled}
        className="my-[15px] items-center"
        onPress={onPress}
      >
        <View className="rounded-2xl bg-background p-2.5">
          <NetworkFastImage
            source={{ uri: item.icon, width: iconSize }}
            contentFit="contain"
            style={{ width: iconSize, height: iconSize }}
          />
        </View>
        <View className="mt-1.5 h-5 w-full justify-center px-1">
          <FitText fontSize={12} textAlign="center">
            {name}
          </FitText>
        </View>
      </TouchableOpacity>
    </Animated.View>
  );
}
