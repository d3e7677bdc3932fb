import { useEffect, useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";

import { JSONParse } from "@/core/utils/CoreUtils";
import { type WebPage, WebView, type WebViewProps } from "@/platform/WebView";

type Props = Pick<
  WebViewProps,
  "allowsBackForwardNavigationGestures" | "applicationNameForUserAgent"
> & {
  /** On the public web site, which the page can't leave. */
  url: string;
  /** What the page finds on its `window`. */
  globals: Record<string, string>;
  /** The page has done what it is for. */
  onSuccess(data: unknown): void;
};

const isSuccess = (message: unknown): message is { data?: unknown } =>
  typeof message === "object" && !!message && "success" in message && !!message.success;

/** A step of the sign-up that the web site has a page for. */
export function SitePage({ url, globals, onSuccess, ...props }: Props) {
  const page = useRef<WebPage>(null);
  const window = useWindowDimensions();
  const [progress, setProgress] = useState(0);
  const [isLoaded, setIsLoaded] = useState(false);

  const { origin } = new URL(url);
  const isOnSite = (target: string) => URL.canParse(target) && new URL(target).origin === origin;

  // Some of the values may become known after the page has loaded.
  const script = `Object.assign(window, ${JSON.stringify(globals)});`;
  useEffect(() => {
    if (isLoaded) page.current?.run(script, origin);
  }, [isLoaded, script, origin]);

  return (
    <View className="flex-1 bg-background">
      {!isLoaded && (
        <View
          className="h-[3px] bg-brand"
          style={{ width: window.width * Math.max(0.1, progress) }}
        />
      )}
      <View className="flex-1" style={{ opacity: isLoaded ? 0.99 : 0 }}>
        <WebView
          {...props}
          ref={page}
          url={url}
          onNavigate={isOnSite}
          onLoadStart={() => setIsLoaded(false)}
          onProgress={setProgress}
          onLoad={() => setIsLoaded(true)}
          onError={(failure) => console.warn("The page could not be loaded", failure)}
          onMessage={(text, sender) => {
            const message = JSONParse(text);
            if (sender === origin && isSuccess(message)) onSuccess(message.data);
          }}
        />
      </View>
    </View>
  );
}
