/*
 * Lays out a menu as one long list of sections, with the cover behind it and a bar that appears on
 * scrolling. The list reports its offset, which goes to the shared scrollY for the cover, its
 * buttons and the bar, and to follow for the chips. In return a pressed chip has jumpTo scroll the
 * list. The store block, the offers and the sections draw on the same first answer of the item
 * query.
 */
import { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { CartCheckoutFooter } from "../shared/cart/CartCheckoutFooter";
import { toSections } from "../shared/menu/menuRows";
import { MenuSectionList } from "../shared/menu/MenuSectionList";
import { ScrollableSectionHeader } from "../shared/menu/ScrollableSectionHeader";
import { useSectionList } from "../shared/menu/useSectionList";
import { useStoreItemListApi } from "../shared/menu/useStoreItemListApi";
import { CoverButtons } from "./CoverButtons";
import { MenuCover, useCoverVideo, VideoControls } from "./MenuCover";
import { PromotionBox } from "./PromotionBox";
import { CoverSpace, StoreBlock } from "./StoreBlock";
import { type LayoutProps, useMenu } from "./useMenu";

/** The name's row and the chips. */
const barHeight = 107;

/** The whole menu on one page, in sections that chips lead to. */
export function StoreItemListingScreen_LayoutOne({ origin, params }: LayoutProps) {
  const { store, serviceId } = origin;
  const menu = useMenu({ origin, params });
  const width = useContentWidth();
  const { top } = useSafeAreaInsets();
  // Two fifths of the width: 390 gives 156. The cover, the space in the list and the buttons over
  // the cover need the same height to stay aligned.
  const cover = Math.round(width * 0.4);
  const scrollY = useSharedValue(0);
  // The film stays paused after a return, as the video controls here let the user start it again.
  const video = useCoverVideo({ resumes: false });

  const list = useStoreItemListApi({ serviceId, storeId: store.store_id });
  // Empty until the first answer is there, and the bar shows no chips for an empty list.
  const sections = toSections(list.first?.data ?? []);
  // The bar hides the top of the list, so a jump has to stop below it. With a safe area of 47 that
  // makes 154.
  const { rows, scroller, chips, follow, jumpTo } = useSectionList({
    sections,
    covered: top + barHeight,
  });

  // The bar arrives over the first 50 of scrolling. At 25 its share is 0.5: half opaque, and with
  // a cover of 156 still 78 too high. Fading alone would leave the unseen bar lying over the
  // cover's buttons. The clamp keeps a pull at 0 and anything past 50 at 1.
  const bar = useAnimatedStyle(() => {
    const share = Math.max(0, Math.min(1, scrollY.get() / 50));
    return { opacity: share, transform: [{ translateY: -cover * (1 - share) }] };
  });

  // One element used twice, beside the store's name and in the bar, which takes over when the name
  // scrolls away.
  const searchButton = (
    <IconButton set="Ionicons" icon="search" label="search" look="round" onPress={menu.search} />
  );

  // Later siblings lie on top. The cover comes before the list and shows through its first, empty
  // row; the buttons, the video controls and the bar come after it, so that they can be pressed.
  return (
    <View className="flex-1 bg-background">
      <MenuCover
        store={store}
        still={store.cover_thumb}
        video={video}
        height={cover}
        scrollY={scrollY}
        speed={0.4}
      />
      <MenuSectionList
        ref={scroller}
        origin={origin}
        rows={rows}
        list={list}
        onScroll={(offset) => {
          // The shared value moves the animated views without rendering this component again.
          scrollY.set(offset);
          follow(offset);
        }}
        header={
          <>
            <CoverSpace height={cover} />
            <StoreBlock
              origin={origin}
              offers={list.first}
              hasAddress
              hasPickupNote
              button={searchButton}
            />
            <PromotionBox origin={origin} promotions={params.promotions} />
          </>
        }
      />

      <CoverButtons
        height={cover}
        scrollY={scrollY}
        speed={1.5}
        onBack={menu.goBack}
        menu={menu}
        hasFavorite={!store.is_wholesale}
        hasShare={!store.is_wholesale}
      />
      {!!store.video && <VideoControls video={video} height={cover} scrollY={scrollY} />}

      <Animated.View
        className="absolute inset-x-0 top-0 border-b border-border bg-background"
        style={[{ paddingTop: top }, bar]}
      >
        <View className="h-[55px] flex-row items-center px-1">
          <IconButton set="Ionicons" icon="arrow-back" label="back" onPress={menu.goBack} />
          <TextProximaSoft numberOfLines={1} className="flex-1 text-lg font-bold">
            {store.company_name}
          </TextProximaSoft>
          {searchButton}
        </View>
        {sections.length > 0 && (
          <ScrollableSectionHeader
            ref={chips}
            titles={sections.map(({ title }) => title)}
            onPress={(section) => void jumpTo(section)}
          />
        )}
      </Animated.View>
      <CartCheckoutFooter {...origin} enabledPrefetch />
    </View>
  );
}
