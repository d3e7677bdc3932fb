/*
 * Lays out donation banners as picture tiles under a heading, one large tile for a single banner
 * and two columns for more. Pressing a tile passes its banner to the caller.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { SectionTitle } from "@/components/text/SectionTitle";
import { TextI18n } from "@/components/text/TextI18n";

import { PictureTile } from "../content/PictureTile";

interface Props {
  data?: Banner[];
  /** In place of the usual title. */
  header?: ReactNode;
  onPress(banner: Banner): void;
}

export function DonationBannerList({ data = [], header, onPress }: Props) {
  const width = useContentWidth();
  // Without banners nothing is drawn, not even a given header. The hook has to stay above this
  // early return.
  if (!data.length) return null;

  // At a width of 400 a single tile is 368 by 368; in the grid they are 176 by 184, as 48 covers
  // both side paddings and the gap.
  const isGrid = data.length > 1;
  return (
    <View className="gap-3 px-4">
      {header ?? (
        <SectionTitle>
          <TextI18n code="charity_n_donation" textTransform="uppercase" />
        </SectionTitle>
      )}
      <View className="flex-row flex-wrap gap-x-4 gap-y-5">
        {data.map((banner, index) => (
          <PictureTile
            key={banner.id ?? index}
            image={banner.image}
            title={banner.title}
            width={isGrid ? (width - 48) / 2 : width - 32}
            height={(width - 32) / (isGrid ? 2 : 1)}
            onPress={() => onPress(banner)}
          />
        ))}
      </View>
    </View>
  );
}
