/*
 * Shows the seller's picture and name with buttons to call or get directions. Everything comes
 * from the ad itself; the signed-in user is read only to tell whether the ad is their own.
 * Pressing the name leads to the person's own products or to the seller's ads, and each button is
 * disabled when the ad lacks what it needs. A failure to start the directions is shown to the
 * person.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { showFailure } from "@/components/overlays/feedback";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { dial } from "@/core/utils/dial";
import { startNavigateUsingGoogleMap } from "@/core/utils/LocationUtils";
import { sameId } from "@/core/utils/sameId";

import { PersonPicture } from "../cards/PersonPicture";
import type { MarketPost } from "../parts/MarketPost";

/** Who sells it, and the ways to them. */
export function SellerBlock({ ad }: { ad: MarketPost }) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const user = useUserInfo();
  const { owner_id, owner_avatar, contact_name, province_name, phone_display } = ad;
  // Missing coordinates become falsy numbers: `Number(null)` and `Number("")` give 0,
  // `Number(undefined)` gives NaN. The directions button tests for just that, so it needs no
  // separate null check, and a coordinate of exactly 0 counts as missing too.
  const [latitude, longitude] = [Number(ad.latitude), Number(ad.longitude)];

  // Without an `owner_id` neither branch runs and the press does nothing. The own-ad case must be
  // tested first, or people would land on the public list of their own ads.
  const openSeller = () => {
    if (owner_id && sameId(owner_id, user?.id))
      navigation.navigate("MyproductScreen", { from: "detail" });
    // A second press would open it twice.
    else if (owner_id && navigation.isFocused())
      navigation.push("OwnerAdsScreen", {
        data: { owner_id, owner_avatar, name: contact_name ?? "", location: province_name },
      });
  };

  // The avatar is also the picture's key, so a changed image mounts a new `PersonPicture` instead
  // of reusing the state of the previous one.
  return (
    <View className="gap-3 px-4">
      <TextProximaSoft
        role="heading"
        fontSize={17}
        className="font-bold uppercase"
        code="contact"
      />
      <View className="flex-row items-center gap-4">
        <PersonPicture key={owner_avatar} image={owner_avatar} size={100} />
        <View className="min-w-0 flex-1 gap-2">
          <TouchableOpacity role="button" className="min-h-11 justify-center" onPress={openSeller}>
            <TextProximaSoft fontSize={17} className="font-bold">
              {contact_name}
            </TextProximaSoft>
            <TextProximaSoft className="text-info">
              <TextProximaSoft code="view_more" />
              ...
            </TextProximaSoft>
          </TouchableOpacity>
          <View className="flex-row gap-2">
            <Way
              icon="call"
              label="call"
              disabled={!phone_display}
              onPress={() => void dial(phone_display)}
            />
            <Way
              icon="navigate"
              label="get_directions"
              disabled={!latitude || !longitude}
              onPress={() =>
                void startNavigateUsingGoogleMap(`${latitude},${longitude}`).catch(showFailure)
              }
            />
          </View>
        </View>
      </View>
    </View>
  );
}

interface WayProps {
  icon: IconName<"Ionicons">;
  /**
   * Limited to these two because the value is handed to `translate` as its key.
   */
  label: "call" | "get_directions";
  disabled: boolean;
  onPress(): void;
}

/**
 * The button shows only an icon, so the translated label is what a screen reader has to go by.
 * `disabled` and `onPress` pass through unchanged.
 */
function Way({ icon, label, ...props }: WayProps) {
  const translate = useTranslate();
  return (
    <Button {...props} tone="secondary" size={44} aria-label={translate(label)} className="flex-1">
      <Icon set="Ionicons" name={icon} size={20} />
    </Button>
  );
}
