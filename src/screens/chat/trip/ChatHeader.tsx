/*
 * Draws the bar on top of the chat, with the way back and whatever is known of the other person.
 * The params are partial, so picture and name each drop out when missing or empty, and a subtitle
 * shows only together with a name.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { TripChatParams } from "../shared/params";

/** Whom the person talks to. */
export function ChatHeader({ name, profile, subtitle }: Partial<TripChatParams>) {
  // The inset is padding and not margin, so the background reaches up behind the status bar while
  // the row stays below it.
  const { top } = useSafeAreaInsets();
  return (
    <View className="border-b border-border bg-background" style={{ paddingTop: top }}>
      <View className="min-h-14 flex-row items-center gap-2.5 pr-4">
        <HeaderBack />
        {profile ? (
          <NetworkFastImage
            source={{ uri: profile, width: 35, height: 35 }}
            className="size-[35px] rounded-full bg-muted"
          />
        ) : null}
        <View className="shrink">
          {name ? (
            <TextProximaSoft role="heading" numberOfLines={1} fontSize="big" className="font-bold">
              {name}
            </TextProximaSoft>
          ) : null}
          {name && subtitle ? (
            <TextProximaSoft numberOfLines={1} fontSize="small" className="text-muted-foreground">
              {subtitle}
            </TextProximaSoft>
          ) : null}
        </View>
      </View>
    </View>
  );
}
