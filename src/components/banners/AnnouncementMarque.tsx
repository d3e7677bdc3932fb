/*
 * Runs a screen's announcements past in one line and opens a dialog for those that have a
 * description. The hook loads them by place, and each title becomes a piece of text inside a
 * single marquee. Pressing one stores it as the open announcement, from which the dialog gets its
 * title and description. Closing clears it, which empties the description and so hides the dialog.
 */
import { useState } from "react";
import {
  ScrollView,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import Animated, { ZoomIn } from "react-native-reanimated";

import type { Announcement } from "@/core/api/HomeContentApi";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";

import { Button } from "../buttons/Button";
import { BackdropModal } from "../overlays/BackdropModal";
import { Marquee } from "../text/Marquee";
import { Paragraph } from "../text/Paragraph";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { BaseTheme } from "../theme/BaseTheme";
import { type AnnouncementPlace, useGetAnnouncement } from "./useGetAnnouncement";

/**
 * What remains after the props for looks says where the strip stands, and goes to the hook as it
 * is.
 */
type Props = AnnouncementPlace & {
  /** Of the text. */
  color?: string;
  backgroundColor?: string;
  /** Moves what already shows below gently, where the announcements come after it. */
  unfolds?: boolean;
  styles?: StyleProp<ViewStyle>;
};

/**
 * Marquee duration for each letter.
 */
const readingTime = 150;

/**
 * Grows the height limit from nothing, while the hidden overflow clips the text that does not fit
 * yet.
 */
const unfolding = {
  overflow: "hidden",
  animationName: { from: { maxHeight: 0 }, to: { maxHeight: 40 } },
  animationDuration: 300,
} as const;

/** The announcements of a screen, passing by. Nothing shows while there are none. */
export function AnnouncementMarque({
  color = "white",
  backgroundColor = BaseTheme.colors.info,
  unfolds = true,
  styles,
  ...place
}: Props) {
  const { locale } = useLocale();
  const { data: announcements = [] } = useGetAnnouncement(place);
  const [open, setOpen] = useState<Announcement>();
  // Keeps the answer from the first render. Announcements that were already there then appear at
  // once, and only those that arrive later unfold. It must stay above the early return, as hooks
  // have to run on every render.
  const [isLate] = useState(!announcements.length);
  if (!announcements.length) return null;

  // Hands over the English text along with the current locale's field. The announcement may be
  // undefined, as it is while no detail is open.
  const textOf = (announcement: Announcement | undefined, field: "title" | "description") =>
    AppUtils.getLocaleField(announcement, field, locale, announcement?.[`${field}_en`]);
  // Makes the duration grow with the text, so that long announcements do not rush past. It counts
  // English titles whatever language shows: "Rain" and "Sun" have 7 letters, which gives 1050.
  const letters = announcements.reduce((sum, { title_en }) => sum + (title_en?.length ?? 0), 0);

  return (
    <Animated.View
      className="flex-row py-2 pl-[15px]"
      style={[{ backgroundColor }, unfolds && isLate && unfolding, styles]}
    >
      <Marquee duration={letters * readingTime}>
        <TextProximaSoft fontSize={13} numberOfLines={1} color={color}>
          {announcements.map((announcement, index) => {
            // Without a description there is nothing to open, so the title gets neither a button
            // role nor a press handler.
            const hasDetail = !!textOf(announcement, "description");
            return (
              <TextProximaSoft
                // Announcements have no id.
                key={index}
                color={color}
                role={hasDetail ? "button" : undefined}
                onPress={hasDetail ? () => setOpen(announcement) : undefined}
              >
                {textOf(announcement, "title")}
                {"\u2003"}
              </TextProximaSoft>
            );
          })}
        </TextProximaSoft>
      </Marquee>
      <Detail
        title={textOf(open, "title")}
        description={textOf(open, "description")}
        onClose={() => setOpen(undefined)}
      />
    </Animated.View>
  );
}

interface DetailProps {
  title?: string;
  description?: string;
  onClose(): void;
}

/**
 * Visibility hangs on the description alone, so no separate flag can disagree with it.
 */
function Detail({ title, description, onClose }: DetailProps) {
  // Caps the card at four fifths of the window: 640 of 800. The description scrolls within that,
  // which keeps the heading and the close button in view.
  const { height } = useWindowDimensions();
  return (
    <BackdropModal
      visible={!!description}
      onClose={onClose}
      aria-label={title}
      entering={ZoomIn.duration(200)}
      className="p-6"
    >
      <View
        className="rounded-2xl border border-border bg-popover p-5"
        style={{ maxHeight: height * 0.8 }}
      >
        <TextProximaSoft role="heading" className="mb-3 text-lg font-bold">
          {title}
        </TextProximaSoft>
        <ScrollView className="shrink grow-0">
          <Paragraph fontSize={16}>{description}</Paragraph>
        </ScrollView>
        <Button
          title="close"
          tone="outline"
          size={44}
          className="mt-5 self-end"
          onPress={onClose}
        />
      </View>
    </BackdropModal>
  );
}
