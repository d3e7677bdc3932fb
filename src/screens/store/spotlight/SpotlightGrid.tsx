/*
 * Loads the spotlights of a service and lays them out two in a row, or shows a hint to search when
 * there are none. A press is first reported to the owner and then opens the spotlight's own list.
 * The query is keyed by service, featured flag and delivery method, so a change in one of these
 * loads another list.
 */
import { useNavigation } from "@react-navigation/native";
import { queryOptions, useQuery } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { AppStore } from "@/core/store";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { Id } from "@/core/utils/sameId";

import type { Spotlight } from "../shared/catalogueRecords";
import { StoreApi } from "../shared/StoreApi";
import { SpotLightItem } from "./SpotLightItem";

interface Parameters {
  /**
   * Without it, the key holds the text "undefined", which gives such requests an entry of their
   * own.
   */
  serviceId?: Id;
  isFeatured?: boolean;
  deliveryMethod: DeliveryMethod;
}

/** Another address alone doesn't load them anew. */
const spotlightsQuery = ({ serviceId, isFeatured, deliveryMethod }: Parameters) =>
  queryOptions({
    queryKey: ["spotlights", String(serviceId), isFeatured, deliveryMethod],
    async queryFn({ signal }) {
      // The address is read when the request starts, not when the component renders. Without an
      // address both coordinates are undefined and the request still goes out.
      const { latitude, longitude } = AppStore.getState().cart.deliveryAddress ?? {};
      const options = { isFeatured, latitude, longitude, deliveryMethod };
      return (await StoreApi.getSpotlightStore(serviceId, options, signal)).data;
    },
  });

const useSpotlightApi = (parameters: Parameters) => useQuery(spotlightsQuery(parameters));

interface Props extends Parameters {
  /** Reports the press. */
  onPress(spotlight: Spotlight): void;
}

/** What people may look at before they search. */
export function SpotlightGrid({ onPress, ...parameters }: Props) {
  const navigation = useNavigation();
  const spotlights = useSpotlightApi(parameters);
  const contentWidth = useContentWidth();
  // Two cards, the gap of 15 between them and the padding of 15 at both edges fill the row
  // exactly. A content width of 375 gives 165 for each card, as 165 + 15 + 165 + 30 = 375.
  // Changing the gap or the padding means changing 22.5, or the second card wraps.
  const width = contentWidth / 2 - 22.5;

  // The service being browsed wins over the spotlight's own, which serves only when the grid was
  // given none. Title and image go along, so the next screen has them from the start.
  function open(spotlight: Spotlight) {
    onPress(spotlight);
    navigation.navigate("SpotlightListByIDScreen", {
      spotlight,
      title: spotlight.title ?? undefined,
      serviceId: parameters.serviceId ?? spotlight.service_id,
      image: spotlight.image,
      deliveryMethod: parameters.deliveryMethod,
    });
  }

  // With taps set to "handled", a press on a card counts at once while the keyboard is up, instead
  // of only closing it.
  return (
    <ScrollView contentContainerClassName="grow pb-10" keyboardShouldPersistTaps="handled">
      <QueryView query={spotlights}>
        {(list) =>
          list.length ? (
            <View className="mx-auto gap-[15px] p-[15px]" style={{ width: contentWidth }}>
              <TextProximaSoft role="heading" fontSize={18} className="font-medium">
                In The Spotlight
              </TextProximaSoft>
              <View className="flex-row flex-wrap gap-[15px]">
                {list.map((spotlight) => (
                  <SpotLightItem
                    key={spotlight.id}
                    data={spotlight}
                    width={width}
                    height={0.6 * width}
                    onPress={open}
                  />
                ))}
              </View>
            </View>
          ) : (
            <EmptyState
              picture={
                <Icon set="Ionicons" name="search" size={64} className="text-muted-foreground/50" />
              }
              text="search_store_item"
            />
          )
        }
      </QueryView>
    </ScrollView>
  );
}
