/*
 * Shows the sheet in which a service's stores are sorted and filtered, and passes the result on
 * when it is applied. The starting values come from the route; useFilterChoices keeps the draft,
 * and each row reads its checked state from there and toggles it there. Two requests fill in the
 * service's own filters and its cuisines, while the fixed rows are usable without them. Applying
 * closes the sheet first and then sends the complete filter set to the result screen; going back
 * drops the draft.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { type PropsWithChildren, useRef } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { CloseButton } from "@/components/buttons/CloseButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { BottomBar } from "@/components/layout/BottomBar";
import { Image } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useLocale } from "@/core/i18n/useLocale";
import { navigate, type ScreenProps } from "@/core/navigation";
import { ServiceIds } from "@/core/serviceMenu/services";
import { AppUtils } from "@/core/utils/AppUtils";
import { type Id, sameId } from "@/core/utils/sameId";

import { cuisinesQuery } from "../shared/cuisinesQuery";
import { StoreApi } from "../shared/StoreApi";
import { getDefaultSortIcon } from "./getDefaultSortIcon";
import { OptionRow } from "./OptionRow";
import { useFilterChoices } from "./useFilterChoices";

/**
 * These elements depend on no props or state, so they are made once and shared by the renders. The
 * motorbike serves both the delivery and the free delivery row.
 */
const motorbike = (
  <Icon set="MaterialCommunityIcons" name="motorbike" size={22} className="text-brand" />
);
const takeaway = <Image source={Images.ICON_TAKEAWAY} className="size-5 text-brand" />;
const ticket = <Icon set="MaterialCommunityIcons" name="ticket-percent-outline" size={20} />;

/**
 * The id is turned into a string for the key, so 1 and "1" share one cache entry. With gcTime at 0
 * the entry is dropped once nothing uses it, so a sheet opened later does not start from old
 * filters.
 */
const filterParamsQuery = (serviceId: Id) =>
  queryOptions({
    queryKey: ["store-filter-params", String(serviceId)],
    // Passing the signal on lets the query abort the request when its result is no longer wanted.
    queryFn: ({ signal }) => StoreApi.getFilterParams(serviceId, signal),
    gcTime: 0,
  });

/** The service's own filters, as they are now. */
const useStoreFilterParams = (serviceId: Id) => useQuery(filterParamsQuery(serviceId));

/** How a service's stores are sorted and filtered. Nothing changes before it is applied. */
export default function StoreFilterModalScreen({
  route,
  navigation,
}: ScreenProps<"StoreFilterModalScreen">) {
  // Without sort options the list is empty and the whole sorting section is left out.
  const { serviceId, sortOptions = [], allow_delivery_method_by_service: methods } = route.params;
  const close = useCloseScreen();
  const { locale } = useLocale();
  const { top } = useSafeAreaInsets();
  // Gives the title something to scroll: pressing it brings the page back to the top.
  const page = useRef<ScrollView>(null);
  const choices = useFilterChoices(route);
  // This is the draft's method, not the route's, so the free delivery row disappears as soon as
  // pickup is pressed. Whether the delivery section is shown at all depends on the route's method,
  // which the draft does not alter.
  const { deliveryMethod } = choices;
  // A failure here shows up as an inline error with a retry below the fixed rows, so discount and
  // free delivery can still be chosen.
  const filters = useStoreFilterParams(serviceId);
  // Kept apart from the filters above, so either request can fail or be repeated without the
  // other.
  const cuisines = useQuery(cuisinesQuery("queryCuisines", { serviceId }));

  // The filter set is built at the moment of the press, so it holds the latest draft and the
  // delivery address as it is then.
  const handleApplyFilter = () => {
    // The list opens over what is below the sheet, or takes the new choices if it is open already.
    close();
    navigate("StoreFilterResultScreen", choices.toFilterSet());
  };

  // A sort option without a known icon gets an empty View, because OptionRow reserves its icon
  // column only for a given element; without it that label would be out of line with the others.
  // Sort rows are matched by field and the fetched rows by sameId, so a choice that came in
  // through the route is still marked when its object is not the one in the list. Cuisine rows
  // take half the width each, which makes two columns.
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="flex-row items-center justify-center py-2">
        <TouchableOpacity
          role="heading"
          className="min-h-11 justify-center"
          onPress={() => page.current?.scrollTo({ y: 0, animated: true })}
        >
          <TextProximaSoft fontSize={20} className="font-bold" code="header_sort_filter" />
        </TouchableOpacity>
        <CloseButton look="round" className="absolute right-2" onPress={navigation.goBack} />
      </View>

      <ScrollView
        ref={page}
        contentContainerClassName="mx-auto w-full max-w-2xl gap-7 px-[15px] pt-2 pb-8"
      >
        {route.params.deliveryMethod && methods?.pickup && (
          <Section title="delivery_option">
            <OptionRow
              role="radio"
              label="delivery"
              icon={motorbike}
              checked={deliveryMethod === "delivery"}
              onPress={() => choices.setDeliveryMethod("delivery")}
            />
            <OptionRow
              role="radio"
              label="pickup"
              icon={takeaway}
              checked={deliveryMethod === "pickup"}
              onPress={() => choices.setDeliveryMethod("pickup")}
            />
          </Section>
        )}

        {sortOptions.length > 0 && (
          <Section title="show_stores_by">
            {sortOptions.map((option) => (
              <OptionRow
                key={option.field}
                role="radio"
                label={option.title}
                icon={getDefaultSortIcon(option) ?? <View />}
                checked={choices.sort?.field === option.field}
                onPress={() => choices.toggleSort(option)}
              />
            ))}
          </Section>
        )}

        <Section title="filter_stores_by">
          {deliveryMethod !== "pickup" && (
            <OptionRow
              role="checkbox"
              label="free_delivery"
              icon={motorbike}
              checked={choices.freeDelivery}
              onPress={choices.toggleFreeDelivery}
            />
          )}
          <OptionRow
            role="checkbox"
            label="discount"
            icon={ticket}
            checked={choices.specialOffer}
            onPress={choices.toggleSpecialOffer}
          />
          {filters.data?.map((filter) => (
            <OptionRow
              key={filter.id}
              role="checkbox"
              label={AppUtils.getLocaleField(filter, "title", locale, filter.title_en) ?? ""}
              icon={
                <NetworkFastImage
                  source={{ uri: filter.icon, width: 20 }}
                  style={{ width: 20, height: 20 }}
                />
              }
              checked={sameId(choices.filterParam?.id, filter.id)}
              onPress={() => choices.toggleFilter(filter)}
            />
          ))}
          {filters.error && (
            <LoadError isInline error={filters.error} onRetry={() => void filters.refetch()} />
          )}
        </Section>

        <Section title={sameId(serviceId, ServiceIds.FOOD) ? "cuisines" : "Categories"}>
          <QueryView query={cuisines}>
            {(list) => (
              <View className="flex-row flex-wrap">
                {list.map((cuisine) => (
                  <View key={cuisine.cuisine_id} className="w-1/2 pr-4">
                    <OptionRow
                      role="checkbox"
                      label={AppUtils.getLocaleField(cuisine, "name", locale, cuisine.name)}
                      checked={choices.hasCuisine(cuisine.cuisine_id)}
                      onPress={() => choices.toggleCuisine(cuisine)}
                    />
                  </View>
                ))}
              </View>
            )}
          </QueryView>
        </Section>
      </ScrollView>

      <BottomBar>
        <Button
          tone="brand"
          title="apply"
          labelStyle={{ textTransform: "uppercase" }}
          onPress={handleApplyFilter}
        />
      </BottomBar>
    </View>
  );
}

/**
 * The title goes in as a code, as the sheet's own heading does, while the rows' labels are
 * translated in OptionRow.
 */
const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View className="gap-1">
    <TextProximaSoft role="heading" fontSize={20} className="pb-1 font-bold" code={title} />
    {children}
  </View>
);
