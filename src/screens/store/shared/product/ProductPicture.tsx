import { View } from "react-native";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";

import { productWidth } from "./productWidth";

/** An item's picture on its card. */
export const ProductPicture = ({ image, size }: { image?: string | null; size: number }) => (
  <View className="overflow-hidden rounded-lg bg-muted" style={{ width: size, height: size }}>
    {!!image && (
      <NetworkFastImage
        source={{ uri: image, width: productWidth, quality: 80 }}
        contentFit="cover"
        recyclingKey={image}
        style={{ width: size, height: size }}
      />
    )}
  </View>
);
