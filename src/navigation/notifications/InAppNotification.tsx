/*
 * Draws an ordinary message as a light card with the logo and up to two texts, and leaves its time
 * and gestures to `NotificationBanner`.
 */
import { Image, View } from "react-native";

import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { StyleHelper } from "@/components/theme/StyleHelper";

import { type BannerProps, DURATIONS, NotificationBanner } from "./NotificationBanner";

/**
 * Fixed colors rather than those of the theme, since the card stays light and its texts must
 * remain readable.
 */
const { black, darkGrey } = BaseTheme.colors;

interface Props extends BannerProps {
  duration?: number;
}

/**
 * Either text may be empty, and the other one then takes the whole card: a title of "" with the
 * body "Try later" shows just the body, at size 14 and in black instead of dark grey. With both,
 * the title turns bold at size 16.
 */
export function InAppNotification({ title, body, duration = DURATIONS.NORMAL, ...props }: Props) {
  return (
    <NotificationBanner {...props} duration={duration} style={card}>
      <Image source={Images.LOGO_SCOOTER_PRIMARY} style={{ width: 30, height: 30 }} />
      <View className="shrink gap-0.5">
        {!!title && (
          <TextProximaSoft
            fontSize={body ? 16 : 14}
            fontWeight={body ? "bold" : undefined}
            color={black}
            numberOfLines={2}
          >
            {title}
          </TextProximaSoft>
        )}
        {!!body && (
          <TextProximaSoft fontSize={14} color={title ? darkGrey : black} numberOfLines={4}>
            {body}
          </TextProximaSoft>
        )}
      </View>
    </NotificationBanner>
  );
}

/** The same in every theme, as the system's own banners are. */
const card = {
  width: "90%",
  borderRadius: 16,
  backgroundColor: "rgba(255,255,255,0.98)",
  ...StyleHelper.shadow(10, 0.2),
} as const;
