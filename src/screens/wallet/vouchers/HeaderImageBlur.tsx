/*
 * Draws a band with a round picture in its middle and, where there is an image, a blurred copy
 * that covers the band behind it. Without an image the muted background stays.
 */
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { RoundPicture } from "@/components/pictures/RoundPicture";

interface Props {
  image?: string | null;
  blur?: number;
}

/** A voucher's picture, before a blurred copy of itself that fills the top of the screen. */
export function HeaderImageBlur({ image, blur = 40 }: Props) {
  // The band is half as high as this width: 400 gives 200.
  const width = useContentWidth();
  return (
    <View
      className="items-center justify-center overflow-hidden bg-muted"
      style={{ height: width / 2 }}
    >
      {!!image && (
        <View className="absolute inset-0">
          <Image
            source={{ uri: image }}
            contentFit="cover"
            blurRadius={blur}
            className="size-full"
          />
        </View>
      )}
      <RoundPicture image={image} size={100} />
    </View>
  );
}
