/*
 * Frames a web page with a header, a progress bar, an error text and a spinner. The web view's
 * events feed two pieces of state, which decide whether bar and spinner show. Navigation requests
 * go straight to the caller, whose answer tells whether the page may proceed. A message from the
 * page counts only if it is exactly "success", and then onSuccess is called.
 */
import { type PropsWithChildren, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/HeaderBack";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { Spinner } from "@/components/tinted";
import { WebView } from "@/platform/WebView";

interface Props {
  title?: string | null;
  /** Nothing while it isn't known yet. */
  url?: string;
  /**
   * Shown above the page, not instead of it. It also ends the spinner while no url has arrived.
   */
  error?: string;
  /** Whether the page may go there. */
  onNavigate(address: string): boolean;
  /** The page says that the person is done. */
  onSuccess(): void;
}

/**
 * Holds the top inset and the header, so that the page below only has to fill the remaining
 * height.
 */
const Frame = ({ title, children }: PropsWithChildren<Pick<Props, "title">>) => {
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="h-[50px] flex-row items-center">
        <HeaderBack />
        <TextProximaSoft
          role="heading"
          fontSize={16}
          numberOfLines={1}
          className="flex-1 text-center font-semibold"
        >
          {title}
        </TextProximaSoft>
        <View className="w-[54px]" />
      </View>
      {children}
    </View>
  );
};

/** A page of a gateway or a bank. Whoever opened it asks the server afterwards what came of it. */
export function GatewayPage({ title, url, error, onNavigate, onSuccess }: Props) {
  // A fraction from 0 to 1: 0.4 draws the bar at 40% of the width.
  const [progress, setProgress] = useState(0);
  // Goes back to false whenever a load starts, so bar and spinner return for each further page. It
  // is also false before there is a url, when only the spinner shows.
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <Frame title={title}>
      <View className="h-[3px]">
        {url && !isLoaded && (
          <View className="h-full bg-primary" style={{ width: `${progress * 100}%` }} />
        )}
      </View>
      {error && (
        <TextProximaSoft role="alert" className="m-5 text-destructive">
          {error}
        </TextProximaSoft>
      )}
      <View className="flex-1">
        {url && (
          <View className="flex-1 opacity-99">
            <WebView
              url={url}
              fixedScale
              onNavigate={onNavigate}
              onLoadStart={() => setIsLoaded(false)}
              onProgress={setProgress}
              onLoad={() => setIsLoaded(true)}
              onMessage={(text) => text === "success" && onSuccess()}
            />
          </View>
        )}
        {!error && !isLoaded && <Spinner className="absolute inset-0" />}
      </View>
    </Frame>
  );
}
