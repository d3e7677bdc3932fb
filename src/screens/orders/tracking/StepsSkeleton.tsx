import { View } from "react-native";

import { Skeleton } from "@/components/lists/Skeleton";

/** Until somebody knows how far an order has got: empty steps would say that nothing has happened. */
export const StepsSkeleton = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => (
    <View key={index} className="min-h-16 flex-row gap-3">
      <View className="w-[58px]" />
      <View className="w-10 items-center">
        <Skeleton className="my-[5px] size-[30px] rounded-full" />
      </View>
      <Skeleton className="mt-3 h-4 w-1/2" />
    </View>
  ));
