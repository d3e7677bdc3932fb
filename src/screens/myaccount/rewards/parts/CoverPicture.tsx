import type { ReactNode } from "react";
import { View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";

interface Props {
  uri?: string | null;
  /** The height, as a share of the width. */
  ratio?: number;
  /** Lies on the picture. */
  children?: ReactNode;
}

/** The picture that a page begins with, below its header. */
export function CoverPicture({ uri, ratio = 1, children }: Props) {
  const width = useContentWidth();
  const size = { width, height: width * ratio };
  return (
    <View className="self-center bg-card" style={size}>
      <NetworkFastImage source={{ uri, width: 300 }} contentFit="cover" style={size} />
      {children}
    </View>
  );
}
