/*
 * Shows the market's categories as tiles, three to a row, and hands the id of a pressed one to the
 * parent, which decides where to go. The list comes from the shared categoriesQuery through
 * QueryView, with Tiles as the skeleton.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { QueryView } from "@/components/lists/QueryView";
import { Skeleton } from "@/components/lists/Skeleton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Id } from "@/core/utils/sameId";

import { categoriesQuery } from "../parts/marketLists";

export function MarketCategories({ onPress }: { onPress(id: Id): void }) {
  // Uses categoriesQuery unchanged, so this shares one cache entry with other users of the same
  // query.
  const categories = useQuery(categoriesQuery);
  // Each tile takes a third of the width and wraps: 7 categories give rows of 3, 3 and 1. A null
  // image becomes undefined, since a uri may be missing but not null. Tiles repeats the same
  // widths and paddings, so the layout moves little when the list replaces it.
  return (
    <View className="mx-3 min-h-28 rounded-xl border border-border bg-card py-2">
      <QueryView query={categories} skeleton={<Tiles />}>
        {(list) => (
          <View className="flex-row flex-wrap">
            {list.map(({ id, name, image }) => (
              <TouchableOpacity
                key={id}
                role="button"
                className="w-1/3 items-center gap-1 px-1 py-2"
                onPress={() => onPress(id)}
              >
                <Image source={{ uri: image ?? undefined }} style={{ width: 44, height: 44 }} />
                <TextProximaSoft fontSize={12} textAlign="center" numberOfLines={2}>
                  {name}
                </TextProximaSoft>
              </TouchableOpacity>
            ))}
          </View>
        )}
      </QueryView>
    </View>
  );
}

/** As many as the market mostly has. */
const Tiles = () => (
  <View className="flex-row flex-wrap">
    {Array.from({ length: 9 }, (_, index) => (
      <View key={index} className="w-1/3 items-center gap-1 px-1 py-2">
        <Skeleton className="size-11" />
        <Skeleton className="h-4 w-16" />
      </View>
    ))}
  </View>
);
