/*
 * Draws the seller's round picture at a fixed 100 by 100, with a person icon when there is none.
 */
import { View } from "react-native";

import { FallbackImage } from "@/components/pictures/FallbackImage";
import { Icon } from "@/components/pictures/Icon";

const size = { width: 100, height: 100 };

export function SellerPicture({ image }: { image?: string | null }) {
  const nobody = (
    <View className="items-center justify-center rounded-full bg-muted" style={size}>
      <Icon set="Ionicons" name="person" size={52} className="text-muted-foreground" />
    </View>
  );
  // Null, undefined and an empty string all lead to the icon; the same element also serves as the
  // fallback of the image.
  return image ? (
    <View className="overflow-hidden rounded-full bg-muted">
      <FallbackImage
        source={{ uri: image, width: size.width }}
        contentFit="cover"
        fallback={nobody}
        style={size}
      />
    </View>
  ) : (
    nobody
  );
}
