/*
 * Shows the agreement in a web view below an optional picture, with a spinner on top until the
 * parent reports it as loaded. The query for the link and the web view can each fail, and both
 * lead to the same message with a retry button. The query and `isLoaded` belong to the parent;
 * only the web view's failure is kept here.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Page } from "@/core/api/ProfileApi";
import { WebView } from "@/platform/WebView";

/**
 * Keeps the page light and its text at 14px whatever its own styles say. Direct children of the
 * body get side padding, except those marked `full-width`.
 */
const css = `
:root { color-scheme: only light !important; scroll-behavior: smooth; overflow-y: auto }
* { font-size: 14px !important }
body { margin-bottom: 32px }
body > :not(.full-width) { padding-left: 16px; padding-right: 16px }`;

interface Props {
  page: UseQueryResult<Page>;
  width: number;
  /**
   * Until the parent sets this the spinner covers the box, also while there is no link yet.
   */
  isLoaded: boolean;
  onLoad(): void;
  mayNavigate(url: string): boolean;
}

/** What the person is asked to agree to. */
export function ConsentPage({ page, width, isLoaded, onLoad, mayNavigate }: Props) {
  // Kept apart from the query's error, as the web view can fail on a link that the query delivered
  // well.
  const [hasFailed, setHasFailed] = useState(false);
  const { data, isError, isFetching, refetch } = page;

  function retry() {
    // The message had replaced the web view, so clearing this mounts a new one that loads the link
    // again. The query is repeated only if it failed itself.
    setHasFailed(false);
    if (isError) void refetch();
  }

  // During a refetch `isFetching` is true, so the message gives way to the page box and returns if
  // the query fails again.
  if (hasFailed || (isError && !isFetching)) return <Failure onRetry={retry} />;
  // The minimum height leaves room for the spinner before there is content. The web view does not
  // scroll itself, so the picture and the page move together.
  return (
    <View className="min-h-[200px] shrink">
      {data?.link && (
        <ScrollView bounces={false}>
          {!!data.image && <ImageRatio source={{ uri: data.image }} width={width} />}
          <WebView
            url={data.link}
            css={css}
            fixedScale
            fitsContent
            blocksWindows
            scrollEnabled={false}
            onLoad={onLoad}
            onError={() => setHasFailed(true)}
            onNavigate={mayNavigate}
          />
        </ScrollView>
      )}
      {!isLoaded && <Spinner className="absolute inset-0 bg-white" />}
    </View>
  );
}

/**
 * Takes the place of the whole page box, or the spinner would go on waiting for a load that has
 * failed.
 */
const Failure = ({ onRetry }: { onRetry(): void }) => (
  <View className="min-h-[300px] items-center justify-center gap-4 p-6">
    <Icon set="Feather" name="wifi-off" size={36} className="text-neutral-400" />
    <TextProximaSoft
      code="server_connection_error"
      role="alert"
      fontSize={15}
      textAlign="center"
      className="text-neutral-700"
    />
    <TouchableOpacity
      role="button"
      className="h-11 justify-center rounded-full border border-neutral-300 px-8"
      onPress={onRetry}
    >
      <TextProximaSoft code="retry" fontSize={15} className="font-bold text-black" />
    </TouchableOpacity>
  </View>
);
