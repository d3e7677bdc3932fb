/*
 * Lays a bar over the cover whose parts all move with scrollY, without rendering again. A
 * background fades in almost at once, while the buttons slide out to the right and the search
 * field slides in from there. Both slides use the same share of the cover's height, so the field
 * arrives as the buttons are gone.
 */
import { View } from "react-native";
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { StoreRecord } from "@/core/store/records";

import { MenuButtons } from "./MenuButtons";
import type { Menu } from "./useMenu";

interface Props {
  menu: Menu;
  store: StoreRecord;
  /**
   * Both the bar's own height and the scroll distance over which buttons and field change places.
   * It is divided by, so it has to be above 0.
   */
  height: number;
  scrollY: SharedValue<number>;
}

/** Above the cover it has buttons, whose place a search field takes as the cover scrolls away. */
export function MenuBar({ menu, store, height, scrollY }: Props) {
  const translate = useTranslate();
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();

  // Opaque after 10 points of scrolling, half so at 5. It takes no touches, so it doesn't block
  // what lies under it.
  const background = useAnimatedStyle(() => ({
    opacity: Math.max(0, Math.min(1, scrollY.get() / 10)),
  }));
  // The field stays invisible for the first nine tenths of the way, then fades in. At a share of
  // 0.95 and a width of 390 it is half opaque and 19.5 from its place.
  const field = useAnimatedStyle(() => {
    const share = Math.max(0, Math.min(1, scrollY.get() / height));
    return {
      opacity: Math.max(0, (share - 0.9) * 10),
      transform: [{ translateX: (1 - share) * width }],
    };
  });
  // Runs against the field: at rest when the share is 0, a whole content width to the right when
  // it is 1.
  const buttons = useAnimatedStyle(() => ({
    transform: [{ translateX: Math.max(0, Math.min(1, scrollY.get() / height)) * width }],
  }));

  return (
    <View
      pointerEvents="box-none"
      className="absolute inset-x-0 top-0 flex-row items-center px-1"
      style={{ height, paddingTop: top }}
    >
      <Animated.View
        pointerEvents="none"
        className="absolute inset-0 bg-background"
        style={background}
      />
      <IconButton
        set="Ionicons"
        icon="arrow-back"
        label="back"
        look="overlay"
        onPress={menu.goBack}
      />
      <Animated.View className="mr-2 ml-1 flex-1" style={field}>
        <TouchableOpacity
          role="button"
          aria-label={translate("search_item")}
          className="h-10 flex-row items-center gap-2 rounded-full bg-card px-4"
          onPress={menu.search}
        >
          <Icon set="Ionicons" name="search" size={18} className="text-muted-foreground" />
          <TextProximaSoft code="search_item" className="text-muted-foreground" />
        </TouchableOpacity>
      </Animated.View>
      <Animated.View className="absolute right-1" style={[{ top: top + 3 }, buttons]}>
        <MenuButtons
          menu={menu}
          hasFavorite={!store.is_wholesale}
          hasShare={!store.is_wholesale}
          hasSearch
        />
      </Animated.View>
    </View>
  );
}
