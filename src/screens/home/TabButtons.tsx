/*
 * Draws a row of rounded buttons that scrolls sideways, each leading to a screen of the main
 * stack. The buttons come from a list built on each render, and one loop gives them all the same
 * look.
 */
import { ScrollView, View } from "react-native";

import { HeaderButton } from "@/components/buttons/HeaderButton";
import { useContentWidth } from "@/components/layout/useContentWidth";
import type { IconName } from "@/components/pictures/Icon";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";

interface Tab {
  label: TranslationKey;
  icon: IconName<"Ionicons">;
  /**
   * 16 when left out.
   */
  iconSize?: number;
  open(): void;
}

/** Kept free until it is known whether they show. */
export const tabsHeight = 57;

/** Short ways to what belongs to the person. */
export function TabButtons() {
  const translate = useTranslate();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  // A lower bound, so longer labels can widen their button. With a content width of 375 it is
  // 86.25. Three such buttons with their gaps of 15 end at 318.75, so part of the fourth shows at
  // the edge and hints that the row scrolls.
  const minWidth = useContentWidth() / 4 - 7.5;
  const tabs: Tab[] = [
    {
      label: "payment",
      icon: "add",
      open: () => navigation.navigate("PaymentMethodHomeScreen"),
    },
    {
      label: "favorites",
      icon: "heart-outline",
      // The title is translated here and travels as a parameter, unlike the labels, which are
      // passed on as keys.
      open: () =>
        navigation.navigate("StoreFavoriteListScreen", { title: translate("my_favorite") }),
    },
    { label: "wallet", icon: "wallet-outline", open: () => navigation.navigate("WalletsScreen") },
    {
      label: "rewards",
      icon: "medal-outline",
      iconSize: 20,
      open: () => navigation.navigate("MyRewardScreen"),
    },
  ];
  // The 5 above, the button's 36 and the 16 below add up to the 57 of tabsHeight. Change them
  // together, or the content beneath jumps when the row appears.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerClassName="px-[15px] pt-[5px] pb-4"
    >
      {tabs.map(({ label, icon, iconSize = 16, open }) => (
        <View key={label} className="mr-[15px] rounded-full bg-card">
          <HeaderButton
            isRow
            label={label}
            icon={icon}
            fontSize={14}
            iconSize={iconSize}
            style={{ minWidth, height: 36, paddingHorizontal: 12 }}
            onPress={open}
          />
        </View>
      ))}
    </ScrollView>
  );
}
