/*
 * Shows a banner in a sheet that slides up from the bottom: its video, or else its picture, then
 * its title and subtitle, with one button over the scrolling part. Action picks that button from
 * the banner's fields. The parent owns visibility, so the ways out shown here go through
 * onRequestClose, and onPress is added when the banner's own service is chosen.
 */
import { ScrollView, useWindowDimensions, View } from "react-native";
import { SlideInDown } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import type { Banner } from "@/components/banners/Banner";
import { Button } from "@/components/buttons/Button";
import { CloseButton } from "@/components/buttons/CloseButton";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Icon } from "@/components/pictures/Icon";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { VimeoPlayer } from "@/components/video/VimeoPlayer";
import { openLink } from "@/platform/openLink";

interface Props {
  banner: Banner;
  visible: boolean;
  onRequestClose(): void;
  /** The banner's own destination was chosen. */
  onPress(banner: Banner): void;
}

/** A banner's video, its texts, and where it leads. */
export function BannerVideoModal({ banner, visible, onRequestClose, onPress }: Props) {
  const { title, subtitle, image, video, video_thumb } = banner;
  const { height } = useWindowDimensions();
  const width = useContentWidth();
  // The inset counts twice: the button floats at bottom + 12 and the scrolled content ends with
  // bottom + 60. With an inset of 34 that is 46 and 94, which lets the last text scroll up from
  // behind the button.
  const { bottom } = useSafeAreaInsets();

  // The sheet takes 95% of the window's height, and the player keeps 16:9, so a width of 400 gives
  // a height of 225.
  return (
    <BackdropModal
      visible={visible}
      onClose={onRequestClose}
      backdropOpacity={0.3}
      entering={SlideInDown.duration(300)}
      aria-label={title ?? undefined}
      className="items-center justify-end"
    >
      <View
        className="overflow-hidden rounded-t-2xl bg-popover"
        style={{ width, height: 0.95 * height }}
      >
        <ScrollView contentContainerStyle={{ paddingBottom: 60 + bottom }}>
          {video ? (
            <VimeoPlayer
              videoUrl={video}
              thumbnailUrl={video_thumb}
              autoplay
              style={{ width, height: (width * 9) / 16 }}
            />
          ) : (
            !!image && <ImageRatio source={{ uri: image }} width={width} />
          )}
          <View className="gap-2 p-4">
            {!!title && (
              <TextProximaSoft role="heading" fontSize={18} className="font-bold">
                {title}
              </TextProximaSoft>
            )}
            {!!subtitle && <Paragraph>{subtitle}</Paragraph>}
          </View>
        </ScrollView>
        <View className="absolute right-4" style={{ bottom: bottom + 12 }}>
          <Action banner={banner} onClose={onRequestClose} onPress={onPress} />
        </View>
        <CloseButton look="overlay" className="absolute top-2 right-2" onPress={onRequestClose} />
      </View>
    </BackdropModal>
  );
}

interface ActionProps extends Pick<Props, "banner" | "onPress"> {
  onClose(): void;
}

/**
 * The order of the checks decides: a service with its company wins even if there is also a link, a
 * service without company falls through to the link, and with neither the button merely closes.
 */
function Action({ banner, onClose, onPress }: ActionProps) {
  const { service_id, company, external_link } = banner;
  if (service_id && company) {
    const order = () => {
      onClose();
      onPress(banner);
    };
    return (
      <Button
        title="order_now"
        tone="brand"
        icon={<Icon set="Ionicons" name="arrow-forward" size={18} />}
        onPress={order}
      />
    );
  }
  if (external_link) {
    // Closes the sheet first, then opens the link without waiting for the result.
    const learnMore = () => {
      onClose();
      void openLink(external_link);
    };
    return <Button title="learn_more" onPress={learnMore} />;
  }
  return <Button title="ok" onPress={onClose} />;
}
