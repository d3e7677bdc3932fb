/*
 * Stacks banners below an optional header and passes the press handler on to each of them.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import type { Banner } from "@/components/banners/Banner";

import { BannerListBottomItem } from "./BannerListBottomItem";

interface Props {
  data?: Banner[];
  /** Above the first banner. */
  header?: ReactNode;
  onPress(banner: Banner): void;
}

export function BannerListBottom({ data, header, onPress }: Props) {
  // Without data the header is left out too. An empty list still shows it.
  if (!data) return null;
  return (
    <View>
      {header}
      <View className="gap-6">
        {data.map((banner, index) => (
          <BannerListBottomItem key={banner.id ?? index} banner={banner} onPress={onPress} />
        ))}
      </View>
    </View>
  );
}
