/*
 * Draws a placeholder for a list of pictures: two rows of three boxes in the size the caller
 * gives, with a bar for the heading if there is a title. Boxes that reach past the edge are cut
 * off.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { Skeleton } from "../lists/Skeleton";
import { BaseTheme } from "../theme/BaseTheme";

interface Props {
  title?: ReactNode;
  width: number;
  height: number;
}

export const HotDealListSkeleton = ({ title, width, height }: Props) => (
  <View className="gap-3 overflow-hidden px-[15px]">
    {title && <Skeleton className="h-5 w-[100px]" />}
    {[0, 1].map((row) => (
      <View key={row} className="flex-row gap-[15px]">
        {[0, 1, 2].map((column) => (
          <Skeleton
            key={column}
            style={{ width, height, borderRadius: BaseTheme.colors.bannerRadius }}
          />
        ))}
      </View>
    ))}
  </View>
);
