/*
 * Draws a gift picture sized to the content width, or nothing without an address.
 */
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";

/** A card's picture, twice as wide as high. */
export function GiftPicture({ image, margin = 30 }: { image?: string | null; margin?: number }) {
  // Comes off both sides: a content width of 390 with the default margin gives 330 by 165.
  const width = useContentWidth() - 2 * margin;
  return image ? (
    <NetworkFastImage
      source={{ uri: image, width }}
      contentFit="cover"
      style={{ width, height: width / 2, borderRadius: 5 }}
    />
  ) : null;
}
