/*
 * Draws the dark banner of an incoming call, with a green phone beside the caller's texts.
 * Showing, timing and flinging it away are left to `NotificationBanner`; the ringing is tied to
 * this component being mounted.
 */
import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useRinging } from "@/screens/chat/shared/useRinging";

import { type BannerProps, DURATIONS, NotificationBanner } from "./NotificationBanner";

const { white, lightGrey, success } = BaseTheme.colors;

/** Rings for as long as it shows. */
export function CallingNotification({ title, body, ...props }: BannerProps) {
  // There is no call to stop it here. The banner reports its dismissal after `DURATIONS.LONG`, ten
  // seconds, and the ringing ends when the owner takes it off the screen.
  useRinging(true);

  return (
    <NotificationBanner {...props} duration={DURATIONS.LONG} style={card}>
      <View
        className="size-11 items-center justify-center rounded-full"
        style={{ backgroundColor: success }}
      >
        <Icon set="MaterialIcons" name="call" size={24} color={white} />
      </View>
      <View className="shrink gap-0.5">
        <TextProximaSoft fontSize={16} fontWeight="bold" color={white} numberOfLines={1}>
          {title}
        </TextProximaSoft>
        <TextProximaSoft fontSize={14} color={lightGrey} numberOfLines={2}>
          {body}
        </TextProximaSoft>
      </View>
    </NotificationBanner>
  );
}

const card = {
  width: "95%",
  borderRadius: 16,
  backgroundColor: "rgba(0,0,0,0.97)",
  ...StyleHelper.shadow(10, 0.3),
} as const;
