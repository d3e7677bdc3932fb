/*
 * Turns the active filters into a row of chips, each of which removes its own filter when pressed,
 * followed by a button that clears them all. No state is kept here: a press sends a partial change
 * to the parent, and the chip disappears once the parent passes the merged filters back in. With
 * none of these filters on, nothing is drawn at all.
 */
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { IconButton } from "@/components/buttons/IconButton";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";
import { sameId } from "@/core/utils/sameId";

import { ChipRow } from "../lists/ChipRow";
import { FilterItem } from "../lists/FilterItem";
import type { FilterSet } from "./filterSet";
import { getDefaultSortIcon } from "./getDefaultSortIcon";

interface Props {
  filters: FilterSet;
  /**
   * Gets just the fields that change, so the parent has to merge them into the filters it holds
   * rather than replace them.
   */
  onChange(change: Partial<FilterSet>): void;
  onReset(): void;
}

/** The filters that are on. A tap takes one away. */
export function FilterChips({ filters, onChange, onReset }: Props) {
  const { locale } = useLocale();
  // An absent cuisine list becomes an empty one, so the length check and the map below need no
  // guard.
  const { sort, filterParam, filterCuisineOptions: cuisines = [], deliveryMethod } = filters;
  const { freeDelivery, specialOffer, allow_delivery_method_by_service: methods } = filters;
  // Delivery is the resting state, so pickup alone counts as a filter, and its chip goes back to
  // "delivery" instead of clearing the field.
  const isPickup = deliveryMethod === "pickup";
  // Without this return the clear button would stand alone over an unfiltered list. A new kind of
  // chip needs its own term here, or it stays hidden whenever it is the only filter on.
  if (!sort && !filterParam && !freeDelivery && !specialOffer && !cuisines.length && !isPickup)
    return null;

  // Cuisine chips fade in one after the other: index 0 waits 150 ms, index 1 waits 300 ms.
  // Removing one passes on a new array without it, and removing the last passes on an empty array,
  // which counts as no filter.
  return (
    <View className="flex-row items-center pb-2">
      <ChipRow>
        {isPickup && methods?.pickup && (
          <FilterItem title="pickup" onPress={() => onChange({ deliveryMethod: "delivery" })} />
        )}
        {sort && (
          <FilterItem
            title={sort.title}
            icon={getDefaultSortIcon(sort, 16)}
            onPress={() => onChange({ sort: undefined })}
          />
        )}
        {freeDelivery && (
          <FilterItem
            title="free_delivery"
            icon={<Icon set="MaterialCommunityIcons" name="motorbike" size={16} />}
            onPress={() => onChange({ freeDelivery: false })}
          />
        )}
        {specialOffer && (
          <FilterItem
            title="discount"
            icon={<Icon set="MaterialCommunityIcons" name="ticket-percent-outline" size={16} />}
            onPress={() => onChange({ specialOffer: false })}
          />
        )}
        {filterParam && (
          <FilterItem
            title={
              AppUtils.getLocaleField(filterParam, "title", locale, filterParam.title_en) ?? ""
            }
            icon={
              filterParam.icon ? (
                <NetworkFastImage
                  source={{ uri: filterParam.icon, width: 16 }}
                  style={{ width: 16, height: 16 }}
                />
              ) : undefined
            }
            onPress={() => onChange({ filterParam: undefined })}
          />
        )}
        {cuisines.map((cuisine, index) => (
          <Animated.View key={cuisine.cuisine_id} entering={FadeIn.delay((index + 1) * 150)}>
            <FilterItem
              title={AppUtils.getLocaleField(cuisine, "name", locale, cuisine.name)}
              icon="close"
              onPress={() =>
                onChange({
                  filterCuisineOptions: cuisines.filter(
                    ({ cuisine_id }) => !sameId(cuisine_id, cuisine.cuisine_id),
                  ),
                })
              }
            />
          </Animated.View>
        ))}
      </ChipRow>
      <IconButton
        set="Ionicons"
        icon="close"
        label="clear_all"
        look="round"
        size={18}
        className="mx-1"
        onPress={onReset}
      />
    </View>
  );
}
