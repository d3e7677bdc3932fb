/*
 * Draws the bar fixed to the bottom of the market's home screen, over whatever scrolls behind it.
 * Two Entry buttons share the width left over by a narrow middle column, which holds the round
 * button for creating an ad. It keeps no state: a press goes straight to a screen of the main
 * stack.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";

/** All ads, the person's own, and between them a new one. */
export function MarketBar() {
  const translate = useTranslate();
  // Added as padding below the row, so the entries stay above the system's own bottom area: an
  // inset of 34 makes the bar 34 taller, one of 0 changes nothing.
  const { bottom } = useSafeAreaInsets();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  // The round button is positioned absolutely and lifted by a negative top, so it rises over the
  // bar's upper edge without making the bar higher. The w-20 box around it only keeps its place
  // between the entries.
  return (
    <View
      className="absolute inset-x-0 bottom-0 flex-row border-t border-border bg-background"
      style={{ paddingBottom: bottom }}
    >
      <Entry icon="list" label="All Ads" onPress={() => navigation.navigate("ListAds")} />
      <View className="w-20 items-center">
        <TouchableOpacity
          role="button"
          aria-label={translate("create_an_ad")}
          className="absolute -top-7 size-16 items-center justify-center rounded-full border border-border bg-background"
          onPress={() => navigation.navigate("CreateProductScreen")}
        >
          <Icon set="Ionicons" name="add-circle" size={54} className="text-brand" />
        </TouchableOpacity>
      </View>
      <Entry
        icon="albums-outline"
        label="My Ads"
        onPress={() => navigation.navigate("MyproductScreen")}
      />
    </View>
  );
}

interface EntryProps {
  icon: IconName<"Ionicons">;
  /**
   * Handed to TextProximaSoft as its code, not as finished text, which is why only these two
   * strings are accepted.
   */
  label: "All Ads" | "My Ads";
  onPress(): void;
}

const Entry = ({ icon, label, onPress }: EntryProps) => (
  <TouchableOpacity
    role="button"
    className="h-14 flex-1 items-center justify-center"
    onPress={onPress}
  >
    <Icon set="Ionicons" name={icon} size={22} className="text-muted-foreground" />
    <TextProximaSoft fontSize={12} code={label} />
  </TouchableOpacity>
);
