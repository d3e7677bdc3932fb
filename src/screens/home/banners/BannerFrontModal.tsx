/*
 * Greets people with a modal of banners that can be paged through. The banners are asked for once
 * the delivery address has a latitude, and their pictures are then fetched ahead. An index picks
 * the banner on show, and one flag closes the greeting for good while the component stays mounted.
 * Following a banner closes the modal first and then hands the banner to the shared click handler.
 */
import { useIsFocused } from "@react-navigation/native";
import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { PixelRatio, Pressable, ScrollView, View } from "react-native";
import Animated, { LinearTransition } from "react-native-reanimated";

import type { Banner } from "@/components/banners/Banner";
import { useBannerClick } from "@/components/banners/useBannerClick";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { Button } from "@/components/buttons/Button";
import { CloseButton } from "@/components/buttons/CloseButton";
import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Icon } from "@/components/pictures/Icon";
import { ImageUrlBuilder } from "@/components/pictures/ImageUrlBuilder";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { Analytics } from "@/core/analytics/Analytics";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { WebView } from "@/platform/WebView";

/**
 * Asks for the picture in device pixels: 320 points at a pixel ratio of 3 make 960. Prefetching
 * and drawing must both go through here, as a different URL would miss what was already fetched.
 */
const toPicture = (image: string) =>
  ImageUrlBuilder.build(image, { w: PixelRatio.getPixelSizeForLayoutSize(320) });

/** Banners that greet the user on the home screen, once, until they are closed or followed. */
export function BannerFrontModal() {
  const translate = useTranslate();
  // Leaves 16 points free on either side when the modal is centred.
  const width = useContentWidth() - 32;
  const isFocused = useIsFocused();
  const { handleClick } = useBannerClick();
  const { deliveryAddress: location } = useDeliveryAddress();
  const { banners } = useStoreBanner(
    { filterPosition: ["front-popup"], location },
    { enabled: !!location?.latitude },
  );
  const [index, setIndex] = useState(0);
  // Starts open and is never set back to true, so only a new mount greets again.
  const [isOpen, setIsOpen] = useState(true);

  const list = banners?.data ?? [];
  const banner = list[index];
  // Leaves the focus out on purpose of the modal's own condition: another screen on top hides the
  // modal, but the greeting still counts as shown and returns with the focus.
  const isShown = isOpen && !!banner;

  // The effect depends on this and not on list, which is a new empty array on each render as long
  // as there is no data.
  const data = banners?.data;
  useEffect(() => {
    if (data) void Image.prefetch(data.flatMap(({ image }) => (image ? toPicture(image) : [])));
  }, [data]);

  const id = banner?.id;
  // Logs a view when the greeting first shows and again when paging brings a banner with another
  // id. Losing and regaining focus changes neither dependency, so it logs nothing.
  useEffect(() => {
    if (isShown) Analytics.logBannerView({ banner_id: id, position: "front-popup" });
  }, [isShown, id]);

  // Has to stay below the hooks, which must run in the same order on each render. It also covers
  // an empty list and an index beyond the end of a shorter one.
  if (!banner) return null;
  const close = () => setIsOpen(false);
  // Adding the length keeps the sum from going negative, as % in JavaScript keeps the sign. With 3
  // banners, a step of -1 from index 0 gives (0 - 1 + 3) % 3 = 2, and a step of 1 from index 2
  // gives 0.
  const pageAt = (step: number) => (index + step + list.length) % list.length;
  // Closes before leaving, so the modal does not lie over the destination or wait here on return.
  const follow = () => {
    close();
    void handleClick(banner);
  };

  // The preview is keyed by banner, so paging mounts a new one whose spinner starts over. The
  // button prefers the banner's own text, and an empty one falls back to buttonTitle.
  return (
    <BackdropModal
      visible={isShown && isFocused}
      onClose={close}
      ignoresBackdrop
      backdropOpacity={0.3}
      aria-label={banner.title ?? undefined}
    >
      <ScrollView
        contentContainerClassName="grow items-center justify-center py-4"
        showsVerticalScrollIndicator={false}
      >
        <Animated.View
          layout={LinearTransition.duration(300)}
          className="overflow-hidden rounded-2xl border border-border bg-popover"
          style={{ width }}
        >
          <CloseButton look="overlay" className="absolute z-10 top-1.5 left-1.5" onPress={close} />
          <View>
            <BannerPreview key={id ?? index} banner={banner} width={width} />
            {list.length > 1 && (
              <View className="absolute right-3 bottom-3 flex-row items-center rounded-full bg-primary/80">
                <PagerButton
                  icon="chevron-back"
                  label={translate("previous")}
                  onPress={() => setIndex(pageAt(-1))}
                />
                <TextProximaSoft className="text-sm font-medium text-primary-foreground">
                  {`${index + 1} / ${list.length}`}
                </TextProximaSoft>
                <PagerButton
                  icon="chevron-forward"
                  label={translate("next")}
                  onPress={() => setIndex(pageAt(1))}
                />
              </View>
            )}
          </View>
          <View className="gap-2 p-5">
            {!!banner.title && (
              <TextProximaSoft role="heading" className="text-xl font-bold">
                {banner.title}
              </TextProximaSoft>
            )}
            {!!banner.subtitle && (
              <Paragraph fontSize={16} className="text-muted-foreground">
                {banner.subtitle}
              </Paragraph>
            )}
            <Button
              title={banner.button_title || buttonTitle(banner)}
              tone="brand"
              className="mt-3 min-w-40 self-center"
              onPress={follow}
            />
          </View>
        </Animated.View>
      </ScrollView>
    </BackdropModal>
  );
}

interface PagerButtonProps {
  icon: "chevron-back" | "chevron-forward";
  /**
   * Read out by screen readers, since the button shows nothing but an icon.
   */
  label: string;
  onPress(): void;
}

const PagerButton = ({ icon, label, onPress }: PagerButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    className="size-9 items-center justify-center"
    onPress={onPress}
  >
    <Icon set="Ionicons" name={icon} size={18} className="text-primary-foreground" />
  </Pressable>
);

/** The banner's picture, or its page. */
function BannerPreview({ banner, width }: { banner: Banner; width: number }) {
  // True from the start, so the spinner shows at once. The parent's key resets it for the next
  // banner.
  const [isLoading, setIsLoading] = useState(true);
  // Serves success and failure alike, or the spinner would turn forever over a picture or page
  // that failed to load.
  const end = () => setIsLoading(false);
  const { webview, image } = banner;
  // A page gets a box half as high again as it is wide, a picture a square one: at a width of 300
  // that is 450 against 300. The page stays transparent until it has ended loading, which hides a
  // half-drawn state but keeps it mounted so that it can load.
  return (
    <View
      className="justify-center bg-muted"
      style={{ width, height: webview ? 1.5 * width : width }}
    >
      {webview ? (
        <View className="flex-1" style={{ opacity: isLoading ? 0 : 1 }}>
          <WebView url={webview} onLoad={end} onError={end} />
        </View>
      ) : (
        <Image
          source={image ? toPicture(image) : null}
          contentFit="cover"
          style={{ width, height: width }}
          onLoad={end}
          onError={end}
        />
      )}
      {isLoading && <Spinner className="absolute self-center text-foreground" />}
    </View>
  );
}

/** What the button says that leads to the banner's destination. */
function buttonTitle({ external_link, service_id, company_id, spotlight_id }: Banner) {
  // The order decides when several fields are set: a link wins over a service, and a service
  // together with a company wins over a service alone. The results are translation keys, so {
  // service_id: 1 } gives "view_detail" and an empty banner "continue".
  if (external_link) return "open_link";
  if (service_id && company_id) return "start_order_now";
  return spotlight_id || service_id ? "view_detail" : "continue";
}
