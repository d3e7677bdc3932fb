import { View } from "react-native";

import { Skeleton } from "./Skeleton";

const Lines = () => (
  <View className="flex-1 gap-2">
    <Skeleton className="h-4 w-3/5" />
    <Skeleton className="h-3 w-2/5" />
  </View>
);

/** What stands where a list's entries will be, in their shape. */
export const skeletons = {
  /** Lines with a small picture before them. */
  row: (
    <View className="flex-row items-center gap-3 px-4 py-3">
      <Skeleton className="size-12 rounded-full" />
      <Lines />
    </View>
  ),
  /** Lines with a large picture behind them, such as a dish. */
  item: (
    <View className="flex-row gap-4 px-4 py-3">
      <View className="flex-1 gap-2">
        <Skeleton className="h-4 w-4/5" />
        <Skeleton className="h-3 w-3/5" />
        <Skeleton className="mt-auto h-4 w-1/4" />
      </View>
      <Skeleton className="size-24" />
    </View>
  ),
  /** A box with a picture, and more below it. */
  card: (
    <View className="mx-4 mb-4 gap-4 rounded-xl bg-card p-4">
      <View className="flex-row items-center gap-3">
        <Skeleton className="size-14" />
        <Lines />
      </View>
      <Skeleton className="h-3 w-4/5" />
    </View>
  ),
  /** A box of texts. */
  text: (
    <View className="mx-4 mb-4 gap-3 rounded-xl bg-card p-4">
      <View className="flex-row justify-between">
        <Skeleton className="h-4 w-2/5" />
        <Skeleton className="h-4 w-1/5" />
      </View>
      <Skeleton className="h-3 w-3/5" />
    </View>
  ),
  /** A wide picture with its title. */
  cover: (
    <View className="mx-4 mb-4 gap-3 rounded-xl bg-card p-3.5">
      <Skeleton className="h-40" />
      <Skeleton className="h-4 w-3/5" />
    </View>
  ),
  /** One of several beside each other. */
  tile: (
    <View className="gap-2.5 p-2">
      <Skeleton className="aspect-square" />
      <Skeleton className="h-4 w-2/3" />
    </View>
  ),
};
