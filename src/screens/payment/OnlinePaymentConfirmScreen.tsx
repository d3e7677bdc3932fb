/*
 * Opens a payment page in a web view and reports back once the screen is gone. Each address that
 * the page wants to visit passes through mayLoad, which either lets it load or hands it to the
 * system. The message "success" merely goes back, and it is the unmounting that calls onCallback.
 * So the caller hears the same thing whether the person paid or just left.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/HeaderBack";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { Spinner } from "@/components/tinted";
import type { ScreenProps } from "@/core/navigation";
import { openLink } from "@/platform/openLink";
import { WebView } from "@/platform/WebView";

/** A gateway's page. Whoever opened the screen asks the server afterwards what came of it. */
export default function OnlinePaymentConfirmScreen({
  route: {
    params: { url, title, deeplinks = [], onCallback },
  },
  navigation,
}: ScreenProps<"OnlinePaymentConfirmScreen">) {
  const { top } = useSafeAreaInsets();
  // Falls to false with the first loaded page and stays there, so later pages show no spinner.
  const [isLoading, setIsLoading] = useState(true);
  const report = useEffectEvent(() => onCallback?.());
  // The cleanup runs on unmount only, as the dependencies are empty. The effect event still
  // reaches the latest onCallback.
  useEffect(() => () => report(), []);

  const mayLoad = (address: string) => {
    const isOutside = deeplinks.some((part) => address.includes(part));
    if (isOutside) void openLink(address);
    return !isOutside;
  };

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
      <View className="flex-1">
        <View className="flex-1 opacity-99">
          <WebView
            url={url}
            fixedScale
            onNavigate={mayLoad}
            onLoad={() => setIsLoading(false)}
            onMessage={(text) => text === "success" && navigation.goBack()}
          />
        </View>
        {isLoading && <Spinner className="absolute inset-0" />}
      </View>
    </View>
  );
}
