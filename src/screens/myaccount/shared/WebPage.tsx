/*
 * Shows a web page with a spinner over it until it has loaded, or an error with a retry in its
 * place. The two states are independent: `failure` decides whether the web view exists at all,
 * `isLoading` only whether the spinner lies on top.
 */
import { useState } from "react";
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { type LoadFailure, WebView, type WebViewProps } from "@/platform/WebView";

/** A page of the web that fills its place, with its wait and its failure. */
export function WebPage({
  url,
  headers,
  textZoom,
  onLoad,
}: Pick<WebViewProps, "url" | "headers" | "textZoom" | "onLoad">) {
  const [isLoading, setIsLoading] = useState(true);
  const [failure, setFailure] = useState<LoadFailure>();

  if (failure)
    return (
      <LoadError
        error={undefined}
        onRetry={() => {
          // Clearing the failure mounts a new web view, which loads from the start.
          setFailure(undefined);
          // Needed when the page had loaded before it failed, as the retry would otherwise show no
          // spinner.
          setIsLoading(true);
        }}
      />
    );
  return (
    <View className="flex-1">
      <View className="flex-1 opacity-99">
        <WebView
          url={url}
          headers={headers}
          fixedScale
          textZoom={textZoom}
          showsVerticalScrollIndicator={false}
          onLoad={() => {
            setIsLoading(false);
            onLoad?.();
          }}
          onError={setFailure}
        />
      </View>
      {isLoading && <Spinner className="absolute inset-0" />}
    </View>
  );
}
