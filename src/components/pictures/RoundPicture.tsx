import { View } from "react-native";

import { NetworkFastImage } from "./NetworkFastImage";

/** A logo or the like, in a circle that stays white while there is none. */
export const RoundPicture = ({ image, size = 60 }: { image?: string | null; size?: number }) => (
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
