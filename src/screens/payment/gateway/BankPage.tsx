import { useState } from "react";
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { openLink } from "@/platform/openLink";
import { WebView } from "@/platform/WebView";

interface Props {
  url?: string;
  /** The page says that the person is done. */
  onSuccess(): void;
  /** Whether the page may go there. */
  onNavigate?(address: string): boolean;
  /** In percent, where the phone's own text size would break the page. */
  textZoom?: number;
}

/** A bank's page with its progress, below whatever header the screen has. */
export function BankPage({ url, onSuccess, onNavigate, textZoom }: Props) {
  const [progress, setProgress] = useState(0);
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View className="flex-1 bg-background">
      <View className="h-[3px]">
        {url && isLoading && (
          <View className="h-full bg-brand" style={{ width: `${progress * 100}%` }} />
        )}
      </View>
      {url && (
        <View className="flex-1 opacity-99">
          <WebView
            url={url}
            fixedScale
            mayReplaceApp
            bounces={false}
            textZoom={textZoom}
            onNavigate={onNavigate}
            onOtherApp={(link) => void openLink(link)}
            onLoadStart={() => setIsLoading(true)}
            onProgress={setProgress}
            onLoad={() => setIsLoading(false)}
            onError={() => setIsLoading(false)}
            onMessage={(text) => text === "success" && onSuccess()}
          />
        </View>
      )}
      {isLoading && <Spinner className="absolute inset-0" />}
    </View>
  );
}
