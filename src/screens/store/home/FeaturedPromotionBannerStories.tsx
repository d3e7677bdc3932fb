/*
 * Shows banners in a row that scrolls sideways, each as a tall picture with a small round logo in
 * its corner. All sizes follow from a quarter of the content width. A press hands the whole banner
 * to the caller, who decides where it leads.
 */
import { FlatList, View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { Gradient } from "@/components/theme/Gradient";

interface Props {
  /**
   * Left out, it counts as an empty list: the row then has no cards and no placeholder.
   */
  data?: Banner[];
  onPress(banner: Banner): void;
}

const gap = 15;

/** Promotions as tall pictures, each with its store's logo. */
export function FeaturedPromotionBannerStories({ data = [], onPress }: Props) {
  // Rounded down to whole units: a content width of 390 gives 97, and so a height of 145.5. Cards
  // snap every 97 + 15 = 112, one card and its gap, so each stop lines up a card in the same
  // place.
  const width = Math.floor(useContentWidth() / 4);
  const size = { width, height: 1.5 * width };
  return (
    <FlatList
      horizontal
      data={data}
      keyExtractor={(banner, index) => String(banner.id ?? index)}
      renderItem={({ item }) => (
        <TouchableOpacity
          role="button"
          aria-label={item.title ?? undefined}
          className="overflow-hidden rounded-xl bg-muted"
          style={size}
          onPress={() => onPress(item)}
        >
          <NetworkFastImage
            source={{ uri: item.image, width: 100 }}
            contentFit="cover"
            style={size}
          />
          {!!item.title && (
            <View className="absolute inset-x-0 bottom-0 h-3/4 justify-end p-1.5">
              <Gradient isVertical from="#222" fromOpacity={0} to="#222" toOpacity={0.85} />
              <TextProximaSoft fontSize={12} numberOfLines={4} className="font-bold text-white">
                {item.title}
              </TextProximaSoft>
            </View>
          )}
          <Logo image={item.company?.image ?? item.image} size={width / 3} />
        </TouchableOpacity>
      )}
      contentContainerStyle={{ gap, paddingHorizontal: gap }}
      showsHorizontalScrollIndicator={false}
      snapToInterval={width + gap}
      decelerationRate="fast"
      initialNumToRender={5}
    />
  );
}

/**
 * Takes the company's picture, or the banner's own where the company has none. At a third of the
 * card's width it is about 32 across for a card of 97.
 */
const Logo = ({ image, size }: { image?: string | null; size: number }) => (
  <View
    className="absolute top-[3px] left-[3px] overflow-hidden rounded-full border-2 border-neutral-300 bg-white"
    style={{ width: size, height: size }}
  >
    <NetworkFastImage source={{ uri: image, width: size }} contentFit="cover" style={{ flex: 1 }} />
  </View>
);
