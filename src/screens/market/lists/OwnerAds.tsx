/*
 * Shows the ads of one seller under a header with picture, name and location, which scrolls with
 * them. The seller comes whole from the route, so the header needs no request; only the ads are
 * fetched. Pressing the picture opens it in a viewer above the list.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { PictureViewer } from "@/components/pictures/PictureViewer";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import { PersonPicture } from "../cards/PersonPicture";
import { MarketApi } from "../parts/MarketApi";
import { AdList } from "./AdList";
import { useAds } from "./useAds";

/** What someone sells. */
export default function OwnerAds({ route }: ScreenProps<"OwnerAdsScreen">) {
  // May be undefined; then there is no header and, as enabled is false, no request.
  const seller = route.params?.data;
  // The seller's id reaches the request through fetchAds and not through the filters, so the name
  // has to carry it into the query key. Seller 12 gets "seller 12"; under a common name, two
  // sellers would share one cached list.
  const ads = useAds({
    name: `seller ${seller?.owner_id ?? ""}`,
    // userId comes after the spread filter, so the seller's id holds over anything the filter may
    // contain under that name.
    fetchAds: (filter, signal) =>
      MarketApi.getAdsList({ ...filter, userId: seller?.owner_id }, signal),
    enabled: !!seller?.owner_id,
  });
  const [isEnlarged, setIsEnlarged] = useState(false);
  // The viewer gets index 0 only while enlarged and undefined otherwise. Without an avatar its
  // list is empty and the picture's button is disabled.
  return (
    <>
      <AdList
        ads={ads}
        empty={{ text: "msg_empty_ads" }}
        searchHint="Search more"
        filter="plain"
        header={
          seller && (
            <View className="items-center gap-1.5 px-4 py-4">
              <TouchableOpacity
                role="button"
                aria-label={seller.name}
                disabled={!seller.owner_avatar}
                onPress={() => setIsEnlarged(true)}
              >
                <PersonPicture image={seller.owner_avatar} size={100} />
              </TouchableOpacity>
              <TextProximaSoft fontSize={16} className="text-center font-semibold uppercase">
                {seller.name}
              </TextProximaSoft>
              {!!seller.location && (
                <View className="flex-row items-center gap-1">
                  <Icon
                    set="Ionicons"
                    name="location-outline"
                    size={16}
                    className="text-muted-foreground"
                  />
                  <TextProximaSoft className="text-muted-foreground">
                    {seller.location}
                  </TextProximaSoft>
                </View>
              )}
            </View>
          )
        }
      />
      <PictureViewer
        images={seller?.owner_avatar ? [seller.owner_avatar] : []}
        index={isEnlarged ? 0 : undefined}
        onClose={() => setIsEnlarged(false)}
      />
    </>
  );
}
