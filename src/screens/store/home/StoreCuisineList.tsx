/*
 * Loads a service's cuisines and shows them as tiles that scroll sideways. A press hands the
 * caller a filter with just that cuisine, and its name as the title. The tiles are grouped in
 * pairs, and the number of cuisines decides whether a pair stands side by side or one above the
 * other.
 */
import { useQuery } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Skeleton } from "@/components/lists/Skeleton";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Cuisine } from "@/core/api/HomeContentApi";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";
import { hour } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";

import { cuisinesQuery } from "../shared/cuisinesQuery";

interface Choice {
  serviceId: Id;
  isFeatured?: boolean;
}

/**
 * Both times are needed: the first keeps the data fresh for two hours, the second keeps it cached
 * that long while no component uses it. With the library's shorter default for the latter, it
 * would be dropped and loaded again much sooner.
 */
export const useCuisines = (choice: Choice) =>
  useQuery({
    ...cuisinesQuery("cuisine-list", choice),
    staleTime: 2 * hour,
    gcTime: 2 * hour,
  });

interface Props extends Choice {
  /** What stands above it is still awaited. */
  isHeld?: boolean;
  /**
   * The title is the name in the current language, as shown on the tile.
   */
  handleApplySortFilter(filter: { filterCuisineOptions: Cuisine[] }, title: string): void;
}

/** Leads to the stores of one cuisine. Four or more of them share two lines. */
export function StoreCuisineList({ isHeld = false, handleApplySortFilter, ...choice }: Props) {
  const { locale } = useLocale();
  const { data: cuisines = [], isLoading } = useCuisines(choice);
  // A failed request ends the loading without data, so the default empty list applies and the
  // block disappears.
  if (isHeld || isLoading) return <Skeleton className="mx-[15px] h-[130px]" />;
  if (!cuisines.length) return null;

  // Five cuisines give three columns of 2, 2 and 1, as slice stops at the end of the list. Three
  // cuisines give pairs of 2 and 1, which are laid out as rows and so form a single line.
  const pairs = Array.from({ length: Math.ceil(cuisines.length / 2) }, (_, column) =>
    cuisines.slice(2 * column, 2 * column + 2),
  );
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ gap: 10, paddingHorizontal: 15 }}
    >
      {pairs.map((pair, column) => (
        <View
          key={column}
          style={{ gap: 10, flexDirection: cuisines.length < 4 ? "row" : "column" }}
        >
          {pair.map((cuisine) => {
            // The plain name is handed over as the fallback for the current language.
            const name = AppUtils.getLocaleField(cuisine, "name", locale, cuisine.name);
            return (
              <CuisineItem
                key={cuisine.cuisine_id}
                item={cuisine}
                name={name}
                onPress={() => handleApplySortFilter({ filterCuisineOptions: [cuisine] }, name)}
              />
            );
          })}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The picture is placed absolutely and takes no room in the layout, so the wide padding at the
 * right is what keeps the name clear of it.
 */
const CuisineItem = ({ item, name, onPress }: { item: Cuisine; name: string; onPress(): void }) => (
  <TouchableOpacity
    role="button"
    className="h-[60px] w-[165px] justify-center overflow-hidden rounded-xl border border-border bg-card pr-14 pl-3"
    onPress={onPress}
  >
    <TextProximaSoft
      fontSize={13}
      numberOfLines={2}
      textTransform="uppercase"
      className="font-bold"
    >
      {name}
    </TextProximaSoft>
    <NetworkFastImage
      source={{ uri: item.image, width: 60, height: 60 }}
      contentFit="contain"
      style={{ position: "absolute", right: 4, bottom: 4, width: 50, height: 50 }}
    />
  </TouchableOpacity>
);
