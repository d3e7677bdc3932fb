/*
 * Keeps a web page mounted under a cover with a spinner and a progress bar until it has loaded. A
 * failure replaces the page with an error and a retry button. The parent keeps control through the
 * ref and hears of loading and failure through its callbacks, which run after the state here has
 * been set.
 */
import { type Ref, useState } from "react";
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { useTranslate } from "@/core/i18n/useTranslate";
import { WebView, type WebPage, type WebViewProps } from "@/platform/WebView";

interface Props extends Pick<WebViewProps, "onMessage" | "onNavigate" | "onHistory"> {
  url: string;
  /** Of the bar that shows how much has loaded. */
  barHeight: number;
  onLoad(): void;
  onFailure(): void;
  ref: Ref<WebPage>;
}

/** A support chat's page, with its wait and its failure. */
export function ChatPage({ barHeight, onLoad, onFailure, ...page }: Props) {
  const translate = useTranslate();
  const [state, setState] = useState<"loading" | "loaded" | "failed">("loading");
  // From 0 to 1, so 0.4 draws the bar over 40% of the width.
  const [share, setShare] = useState(0);

  // Returning here unmounts the web view; a retry mounts a new one, which starts again from `url`.
  if (state === "failed")
    return (
      <LoadError
        error={new Error(translate("chat_support_failed"))}
        onRetry={() => setState("loading")}
      />
    );
  return (
    <View className="flex-1">
      <View className="flex-1 opacity-99">
        <WebView
          {...page}
          bounces={false}
          scalesPageToFit
          onProgress={setShare}
          onLoad={() => {
            // Only a retry leads back to "loading", so later loads inside the page don't bring the
            // cover back.
            setState("loaded");
            onLoad();
          }}
          onError={() => {
            setState("failed");
            onFailure();
          }}
        />
      </View>
      {state === "loading" && (
        <View className="absolute inset-0 justify-center bg-background">
          <Spinner />
          <View
            className="absolute top-0 left-0 bg-brand"
            style={{ width: `${share * 100}%`, height: barHeight }}
          />
        </View>
      )}
    </View>
  );
}
