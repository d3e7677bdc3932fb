/*
 * Fetches the videos and shows them in a row that scrolls sideways, with a web view as the player
 * for each. A video with a recognisable YouTube id plays in YouTube's embedded player; otherwise
 * its own address is loaded. As with the articles, callers run useVideos themselves and hand the
 * result to the list.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { FlatList, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { SectionTitle } from "@/components/text/SectionTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { HomeContentApi, type VideoItem } from "@/core/api/HomeContentApi";
import { API_ENDPOINT } from "@/core/AppConfig";
import { WebView } from "@/platform/WebView";

interface Props {
  videos: VideoItem[];
  title?: ReactNode;
  /** Above the title. */
  header?: ReactNode;
}

const videosQuery = queryOptions({
  queryKey: ["queryVideo"],
  queryFn: async ({ signal }) => (await HomeContentApi.getVideoList(signal)).data,
});

/**
 * While enabled is false nothing is fetched by itself, though cached videos still come back.
 */
export const useVideos = (enabled = true) => useQuery({ ...videosQuery, enabled });

/** What there is to watch. */
export function VideoList({ videos, title, header }: Props) {
  const window = useContentWidth();
  // One video fills the width less 15 at either side; several take 80%, so that the next one peeks
  // in. At 400 that is 370 or 320.
  const width = videos.length > 1 ? 0.8 * window : window - 30;
  return (
    <View>
      {header}
      {title && (
        <View className="mb-3 px-[15px]">
          <SectionTitle>{title}</SectionTitle>
        </View>
      )}
      <FlatList
        horizontal
        data={videos}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <Video video={item} width={width} />}
        contentContainerClassName="gap-[15px] px-[15px]"
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        initialNumToRender={2}
        windowSize={10}
      />
    </View>
  );
}

function Video({ video, width }: { video: VideoItem; width: number }) {
  // Without an id the video's address is opened as an ordinary page, scaled to fit and not playing
  // inline.
  const id = youtubeIdOf(video);
  return (
    <View style={{ width }}>
      <View className="overflow-hidden rounded-lg bg-muted" style={{ height: (width * 9) / 16 }}>
        {id ? (
          <WebView
            url={`https://www.youtube.com/embed/${encodeURIComponent(id)}`}
            // The player only starts for a page that says who it is.
            headers={{ Referer: API_ENDPOINT }}
            allowsFullscreenVideo
            allowsInlineMediaPlayback
            scrollEnabled={false}
          />
        ) : (
          <WebView
            url={video.url}
            scalesPageToFit
            allowsFullscreenVideo
            allowsInlineMediaPlayback={false}
            mediaPlaybackRequiresUserAction
            bounces={false}
            scrollEnabled={false}
          />
        )}
      </View>
      {!!video.title && (
        <TextProximaSoft numberOfLines={2} className="mt-2 text-sm font-medium">
          {video.title}
        </TextProximaSoft>
      )}
    </View>
  );
}

/**
 * Tries the given id, then the text after "v=" up to the next "&", then the text after "embed/" up
 * to a "?". So "watch?v=abc&t=1" gives "abc" and "embed/def?rel=0" gives "def". Using || lets an
 * empty id fall through to the address as well; without a match the result is undefined.
 */
const youtubeIdOf = ({ youtubeId, url }: VideoItem) =>
  youtubeId || /v=([^&]+)/.exec(url)?.[1] || /embed\/([^?]+)/.exec(url)?.[1];
