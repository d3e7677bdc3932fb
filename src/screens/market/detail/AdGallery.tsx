/*
 * Lays an ad's gallery out as a carousel with a row of dots and a viewer for enlarged pictures.
 * Two positions are kept apart: page counts all the entries and lights the dot, while enlarged
 * counts only the pictures, which are all the viewer receives.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Carousel } from "@/components/pictures/Carousel";
import { PictureViewer } from "@/components/pictures/PictureViewer";
import AppConfig from "@/core/AppConfig";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { AdMedia } from "../cards/AdMedia";
import type { GalleryEntry } from "../parts/MarketPost";

/**
 * Shared by the carousel, its entries and the placeholder, so the block is equally high with and
 * without pictures.
 */
const height = 250;

/** An ad's pictures and video side by side. A picture enlarges when it is tapped. */
export function AdGallery({ galleries }: { galleries: GalleryEntry[] }) {
  const translate = useTranslate();
  const width = useContentWidth();
  const [page, setPage] = useState(0);
  // Undefined while nothing is enlarged. Zero is the first picture, so this must not be tested for
  // truth.
  const [enlarged, setEnlarged] = useState<number>();
  // The filter keeps the same objects, which lets indexOf find a tapped item by identity. With
  // picture, video, picture, the third entry is index 1 here.
  const pictures = galleries.filter(({ has_video }) => !has_video);
  // Stands below the hooks, since React needs them to run in the same order on each render, even
  // when the gallery becomes empty.
  if (!galleries.length) return <AdMedia width={width} height={height} />;
  return (
    <View style={{ height }}>
      <Carousel
        data={galleries}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => {
          // Asks for the full cover width, twice what AdMedia takes by default for the cards.
          const media = (
            <AdMedia
              entry={item}
              width={width}
              height={height}
              askedWidth={AppConfig.ImageSizes.STORE_COVER}
            />
          );
          // A video goes without the touchable, so that presses reach its player.
          return item.has_video ? (
            media
          ) : (
            <TouchableOpacity
              role="button"
              aria-label={translate("photo")}
              onPress={() => setEnlarged(pictures.indexOf(item))}
            >
              {media}
            </TouchableOpacity>
          );
        }}
        loop={galleries.length > 1}
        onSnapToItem={setPage}
        style={{ width, height }}
      />
      <View
        className="absolute inset-x-0 bottom-3 flex-row justify-center gap-1.5"
        pointerEvents="none"
      >
        {galleries.map(({ id }, index) => (
          <View
            key={id}
            className={cn("size-1.5 rounded-full", index === page ? "bg-brand" : "bg-white")}
          />
        ))}
      </View>
      <PictureViewer
        images={pictures.map(({ image }) => image)}
        index={enlarged}
        onClose={() => setEnlarged(undefined)}
      />
    </View>
  );
}
