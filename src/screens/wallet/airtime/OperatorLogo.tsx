import { View } from "react-native";

import { NetworkFastImage } from "@/components/NetworkFastImage";

/** An operator's picture, in a circle. */
export const OperatorLogo = ({ logo, size }: { logo?: string | null; size: number }) => (
  <View
    className="overflow-hidden rounded-full border border-border bg-white"
    style={{ width: size, height: size }}
  >
    {!!logo && (
      <NetworkFastImage
        source={{ uri: logo, width: size, height: size }}
        contentFit="cover"
        style={{ width: "100%", height: "100%" }}
      />
    )}
  </View>
);
