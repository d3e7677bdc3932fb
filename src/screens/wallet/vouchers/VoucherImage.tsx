import { View } from "react-native";

import { NetworkFastImage } from "@/components/NetworkFastImage";

/** A voucher's picture, in a circle. */
export const VoucherImage = ({ image, size = 60 }: { image?: string | null; size?: number }) => (
  <View
    className="overflow-hidden rounded-full border border-border bg-white"
    style={{ width: size, height: size }}
  >
    {!!image && (
      <NetworkFastImage
        source={{ uri: image, width: size, height: size }}
        contentFit="cover"
        style={{ width: "100%", height: "100%" }}
      />
    )}
  </View>
);
