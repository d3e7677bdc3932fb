/*
 * Renders the three buttons at the right of the market's header: favorites, terms and
 * notifications. The home screen passes in both values and sets the buttons anew when either
 * changes; nothing is fetched here.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { CountBadge } from "@/components/lists/CountBadge";
import type { Page } from "@/core/api/ProfileApi";
import { useMainStackNavigation } from "@/core/navigation";

interface Props {
  /** The market's rules, once they are known. */
  terms?: Page;
  /**
   * Goes to CountBadge as it is, and is undefined until the inbox has loaded.
   */
  unread?: number;
}

export function MarketHeaderButtons({ terms, unread }: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  // The terms button is disabled without a page, and the check inside its onPress also narrows the
  // type for the pages parameter. The badge lies over the bell with pointerEvents "none", so a tap
  // on the number still reaches the button beneath.
  return (
    <View className="flex-row">
      <IconButton
        set="Ionicons"
        icon="heart"
        label="favorites"
        className="w-10"
        iconClassName="text-destructive"
        onPress={() => navigation.navigate("BookMarkList")}
      />
      <IconButton
        set="Ionicons"
        icon="information-circle-outline"
        label="terms_and_condition"
        disabled={!terms}
        className="w-10"
        iconClassName="text-muted-foreground"
        onPress={() => terms && navigation.navigate("PageScreen", { pages: terms })}
      />
      <View>
        <IconButton
          set="Ionicons"
          icon="notifications-outline"
          label="notification"
          className="w-10"
          iconClassName="text-muted-foreground"
          onPress={() => navigation.navigate("MarketNotication")}
        />
        <View className="absolute top-0.5 right-1" pointerEvents="none">
          <CountBadge count={unread} />
        </View>
      </View>
    </View>
  );
}
