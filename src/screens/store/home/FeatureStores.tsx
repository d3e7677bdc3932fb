/*
 * Loads the brands that a service features and shows them as circles in a carousel that turns by
 * itself. The hook asks only while the screen is in focus and keeps the former brands while those
 * of another place or delivery method load. The component cuts the brands into pages and works out
 * every size from the content width, so that the skeleton and the loaded circles match.
 */
import { useIsFocused } from "@react-navigation/native";
import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Skeleton } from "@/components/lists/Skeleton";
import { Carousel } from "@/components/pictures/Carousel";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { BlockTitle } from "@/components/text/BlockTitle";
import type { Place } from "@/core/api/encode";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { StoreRecord } from "@/core/store/records";
import { minute } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../shared/StoreApi";

interface Parameters {
  serviceId: Id;
  location?: Place;
  deliveryMethod?: DeliveryMethod;
}

/**
 * Place and delivery method belong to the key, so a change of either asks anew. An absent location
 * becomes an empty object, whose coordinates can be read as undefined.
 */
const brandsQuery = ({ serviceId, location = {}, deliveryMethod }: Parameters) =>
  queryOptions({
    queryKey: [
      "feature-store",
      String(serviceId),
      location.latitude,
      location.longitude,
      deliveryMethod,
    ],
    queryFn: ({ signal }) =>
      StoreApi.getFeaturedStores({ serviceId, data: location, deliveryMethod }, signal),
    retry: 1,
    retryDelay: 3000,
    staleTime: 10 * minute,
  });

/** The brands that a service puts first. */
export function useFeaturedStoresApi(parameters: Parameters) {
  // On a screen out of focus without data nothing is fetched, so isLoading is false and the block
  // draws nothing. Placeholder data also keeps isLoading false when the key changes, so the
  // skeleton doesn't come back.
  const { data, isLoading } = useQuery({
    ...brandsQuery(parameters),
    enabled: useIsFocused(),
    placeholderData: keepPreviousData,
  });
  // Seconds for which a page shows; a missing interval or one of 0 becomes 4.
  return { data: data?.data ?? [], isLoading, interval: data?.interval || 4 };
}

const perLine = 5;
const perPage = 10;
const gap = 15;

interface Props extends Parameters {
  title: string;
  /** What stands above it is still awaited. */
  isHeld?: boolean;
  /**
   * Not called for a brand without a store_id.
   */
  onPress(brand: StoreRecord): void;
}

/** Brands as round logos, ten to a page. */
export function FeatureStores({ title, isHeld = false, onPress, ...parameters }: Props) {
  const { data: brands, interval, ...query } = useFeaturedStoresApi(parameters);
  const isLoading = isHeld || query.isLoading;
  const translate = useTranslate();
  const width = useContentWidth();
  // Five circles with a gap between them and at both edges, so six gaps: a width of 390 gives (390
  // - 90) / 5 = 60.
  const side = (width - (perLine + 1) * gap) / perLine;
  // Comes after all hooks, which must run on every render.
  if (!isLoading && !brands.length) return null;

  // Twelve brands make two pages, one of ten and one of two.
  const pages = Array.from({ length: Math.ceil(brands.length / perPage) }, (_, page) =>
    brands.slice(page * perPage, (page + 1) * perPage),
  );
  // The carousel needs a fixed height. Up to five brands take one line, 60 high in the example
  // above; more take two, 2 * 60 + 15 = 135.
  const lines = isLoading || brands.length > perLine ? 2 : 1;
  const circle = { width: side, height: side, borderRadius: side / 2 };
  const grid = { gap, paddingHorizontal: gap };
  return (
    <View className="gap-3">
      <BlockTitle title={title} />
      {isLoading ? (
        <View className="mx-auto flex-row flex-wrap" style={[grid, { width }]}>
          {Array.from({ length: perPage }, (_, index) => (
            <Skeleton key={index} style={circle} />
          ))}
        </View>
      ) : (
        <View role="group" aria-label={translate(title)}>
          <Carousel
            data={pages}
            renderItem={({ item: page }) => (
              <View className="flex-row flex-wrap" style={grid}>
                {page.map((brand, index) => (
                  <TouchableOpacity
                    key={index}
                    role="button"
                    aria-label={brand.company_name ?? undefined}
                    className="overflow-hidden border border-border bg-white"
                    style={circle}
                    onPress={() => brand.store_id && onPress(brand)}
                  >
                    <NetworkFastImage
                      source={{ uri: brand.image, width: 80 }}
                      contentFit="cover"
                      style={{ flex: 1 }}
                    />
                  </TouchableOpacity>
                ))}
              </View>
            )}
            loop={pages.length > 1}
            autoplay={pages.length > 1}
            autoplayInterval={interval * 1000}
            renderWindowSize={3}
            style={{ width, height: lines * side + (lines - 1) * gap, alignSelf: "center" }}
          />
        </View>
      )}
    </View>
  );
}
