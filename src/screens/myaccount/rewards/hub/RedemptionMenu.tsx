/*
 * Shows a row of buttons for the ways to spend points, limited to those switched on in the app
 * settings. A fixed table ties each setting to its label, picture and screen, and the component
 * filters that table and navigates on a press.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { AppSettings } from "@/core/api/SettingsApi";

/**
 * The order here is the order on screen. `kind` must equal the key in the settings, and `as const`
 * keeps the route names as literals so that `navigate` can check them.
 */
const entries = [
  {
    kind: "coupon",
    title: "coupons",
    picture: Images.REWARD_COUPON,
    route: "RedeemToCouponScreen",
  },
  {
    kind: "lucky_draw",
    title: "lucky_draw",
    picture: Images.REWARD_LUCKY_DRAW,
    route: "RedeemToLuckyDrawDetailScreen",
  },
  { kind: "item", title: "items", picture: Images.REWARD_ITEMS, route: "RedeemToItemScreen" },
  {
    kind: "donation",
    title: "donation",
    picture: Images.REWARD_DONATION,
    route: "RedeemToDonationScreen",
  },
] as const;

/** What points can be turned into now. */
export function RedemptionMenu({ redemptions }: Pick<AppSettings, "redemptions">) {
  const navigation = useNavigation();
  // A kind that is false or absent is dropped, and without any settings the row stays empty. The
  // buttons share the width equally: four take a quarter each, two take half.
  return (
    <View className="flex-row gap-2 px-4">
      {entries
        .filter(({ kind }) => redemptions?.[kind])
        .map(({ kind, title, picture, route }) => (
          <TouchableOpacity
            key={kind}
            role="button"
            className="flex-1 items-center gap-2"
            onPress={() => navigation.navigate(route)}
          >
            <Image source={picture} style={{ width: 60, height: 60 }} />
            <TextProximaSoft
              code={title}
              fontSize={12}
              numberOfLines={2}
              className="text-center capitalize"
            />
          </TouchableOpacity>
        ))}
    </View>
  );
}
