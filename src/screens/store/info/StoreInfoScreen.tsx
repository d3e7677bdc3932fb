/*
 * Shows a store's map, name, categories, rating, address and opening hours in one scrolling page,
 * with the reviews in a sheet over it. The store comes whole from the route, so these show without
 * a request, while the hours and the reviews are fetched by their own components by store_id.
 * Pressing the rating row opens the sheet, and closing it resets the same flag.
 */
import { type PropsWithChildren, useState } from "react";
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { CustomMarker } from "@/components/map/CustomMarker";
import { MapView } from "@/components/map/MapView";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import type { StoreRecord } from "@/core/store/records";
import { pointOf } from "@/core/utils/LocationUtils";

import { StoreInfoBusinessHours } from "./StoreInfoBusinessHours";
import { StoreInfoReviewList } from "./StoreInfoReviewList";

/** Where a store is, when it opens, and what people think of it. */
export default function StoreInfoScreen({
  route: {
    params: { store },
  },
}: ScreenProps<"StoreInfoScreen">) {
  // Needed for the sheet's label, which is given a finished text. The section labels are passed on
  // as codes instead.
  const translate = useTranslate();
  // Set to true only by the rating row, which needs a count above 0. Number() lets the count be
  // text: "12" passes, while null becomes 0 and undefined NaN, and both hide the row. Such a store
  // has no way to its reviews from here.
  const [showsReviews, setShowsReviews] = useState(false);
  return (
    <View className="flex-1 bg-background">
      <ScrollView contentContainerClassName="mx-auto w-full max-w-2xl pb-[30px]">
        <StoreMap store={store} />
        <View className="gap-5 p-5">
          <View className="gap-1">
            <TextProximaSoft role="heading" fontSize={20} className="font-bold">
              {store.company_name}
            </TextProximaSoft>
            {!!store.categories?.length && (
              <TextProximaSoft className="font-bold text-info">
                {store.categories.join(" . ")}
              </TextProximaSoft>
            )}
          </View>
          {Number(store.count_rating) > 0 && (
            <TouchableOpacity
              role="button"
              className="min-h-12 flex-row items-center gap-2 rounded-xl bg-accent px-4"
              onPress={() => setShowsReviews(true)}
            >
              <Icon set="Ionicons" name="star" size={18} className="text-warning" />
              <TextProximaSoft fontSize={16} className="flex-1">
                {`${store.rating} (${store.count_rating})`}
              </TextProximaSoft>
              <Icon
                set="Ionicons"
                name="chevron-forward"
                size={20}
                className="text-muted-foreground"
              />
            </TouchableOpacity>
          )}
          {!!store.address && (
            <Section label="Address">
              <TextProximaSoft fontSize={16}>{store.address}</TextProximaSoft>
            </Section>
          )}
          <Section label="business_hours">
            <StoreInfoBusinessHours storeId={store.store_id} />
          </Section>
        </View>
      </ScrollView>
      <Sheet
        isList
        open={showsReviews}
        label={translate("rating")}
        snapPoints={["75%"]}
        onClose={() => setShowsReviews(false)}
      >
        <StoreInfoReviewList store={store} />
      </Sheet>
    </View>
  );
}

/** Only to look at: it doesn't move. */
function StoreMap({ store }: { store: StoreRecord }) {
  // Used for both sides of the map: at a width of 400 it is 240 high. The height is fixed in
  // numbers, since the map has no content to give it one.
  const width = useContentWidth();
  const customMapStyle = useCustomMapStyle();
  const point = pointOf(store);
  // A store without a usable point gets no map, and the text moves up. This return has to stay
  // below the hooks, which must run in the same order on each render.
  if (!point) return null;
  return (
    <View style={{ width, height: 0.6 * width }}>
      <MapView
        initialCamera={{ center: point, zoom: 16 }}
        customMapStyle={customMapStyle}
        scrollEnabled={false}
        zoomEnabled={false}
      >
        <CustomMarker coordinate={point} title={store.company_name ?? undefined} />
      </MapView>
    </View>
  );
}

/**
 * The label is a translation key, such as "business_hours", and not the text itself. The children
 * are drawn as they are, so a caller with an optional value leaves out the whole section, as the
 * address does.
 */
const Section = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <View className="gap-2">
    <TextProximaSoft code={label} className="text-muted-foreground" textTransform="capitalize" />
    {children}
  </View>
);
