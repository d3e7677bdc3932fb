/*
 * Shows an item's pictures and videos in a square at the top of its page. One function gathers
 * them into a single list, which the screen also uses to learn whether there is anything to show.
 * The component draws nothing, a single medium, or turning pages with dots, depending on the
 * length of that list.
 */
import { useState } from "react";
import { View } from "react-native";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Pages } from "@/components/pictures/Pages";
import { VimeoPlayer } from "@/components/video/VimeoPlayer";
import { cn } from "@/core/cn";
import type { ItemRecord, StoreRecord } from "@/core/store/records";

import { productWidth } from "../shared/product/productWidth";

interface Medium {
  uri: string;
  isVideo: boolean;
}

/** The picture and the video; the gallery too, unless it stands below. */
export function mediaOf({ image, video, galleries, is_showcase }: ItemRecord): Medium[] {
  const gallery = is_showcase ? [] : (galleries ?? []);
  // The order here is the order of the pages: main picture, video, gallery.
  const all = [
    { uri: image, isVideo: false },
    { uri: video, isVideo: true },
    ...gallery.map((entry) => ({ uri: entry.image, isVideo: !!entry.has_video })),
  ];
  // Drops entries without an address and narrows the type to a plain string. With no image, one
  // video and two gallery pictures, three media are left.
  return all.flatMap(({ uri, isVideo }) => (uri ? { uri, isVideo } : []));
}

interface Props {
  item: ItemRecord;
  store: StoreRecord;
  /**
   * Used as the height too.
   */
  width: number;
}

export function ProductMedia({ item, store, width }: Props) {
  const media = mediaOf(item);
  const [page, setPage] = useState(0);
  // Must stay below useState, as hooks have to run in the same order on each render.
  if (!media.length) return null;

  const square = { width, height: width };
  // Videos start by themselves, so they are muted and loop without a play button.
  const draw = ({ uri, isVideo }: Medium) =>
    isVideo ? (
      <VimeoPlayer
        videoUrl={uri}
        thumbnailUrl={store.video_thumb}
        autoplay
        preload
        loop
        volume={0}
        playButton={false}
        style={square}
      />
    ) : (
      <NetworkFastImage
        source={{ uri, width: 400 }}
        loadingSource={{ uri, width: productWidth, quality: 80 }}
        contentFit="cover"
        style={square}
      />
    );

  const [first] = media;
  // A single medium needs neither pages nor dots.
  if (media.length === 1) return draw(first!);
  return (
    <View style={square}>
      <Pages
        {...square}
        data={media}
        index={page}
        onTurn={setPage}
        renderItem={({ item: medium }) => draw(medium)}
      />
      <View className="absolute bottom-3 flex-row gap-1.5 self-center rounded-full bg-white/70 px-2 py-1.5">
        {media.map(({ uri }, index) => (
          <View
            key={`${index}-${uri}`}
            className={cn("size-2 rounded-full", index === page ? "bg-brand" : "bg-black/25")}
          />
        ))}
      </View>
    </View>
  );
}
