/*
 * Draws a round picture of a person at the size asked for, with an icon in its place when there is
 * no address or the image falls back.
 */
import { View } from "react-native";

import { FallbackImage } from "@/components/pictures/FallbackImage";
import { Icon } from "@/components/pictures/Icon";

interface Props {
  image?: string | null;
  size: number;
}

/** Whoever sells or comments, or a sign for a person without a picture. */
export function PersonPicture({ image, size }: Props) {
  const square = { width: size, height: size };
  // Used twice, for a missing image and as the fallback of FallbackImage, so both cases keep the
  // same circle. At size 30 the icon is 15.
  const nobody = (
    <View className="items-center justify-center rounded-full bg-muted" style={square}>
      <Icon set="Ionicons" name="person" size={size / 2} className="text-muted-foreground" />
    </View>
  );
  return image ? (
    <View className="overflow-hidden rounded-full bg-muted" style={square}>
      <FallbackImage
        source={{ uri: image, width: size }}
        contentFit="cover"
        fallback={nobody}
        style={square}
      />
    </View>
  ) : (
    nobody
  );
}
