import type { ReactNode } from "react";
import { View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";

interface Props {
  /** Of the person's level. */
  picture?: string | null;
  /** The least height, as a share of the width. */
  ratio: number;
  children: ReactNode;
}

/** The card that the person's points stand on. */
export function PointsPanel({ picture, ratio, children }: Props) {
  const width = useContentWidth() - 28;
  return (
    <View
      className="justify-between gap-4 self-center overflow-hidden rounded-2xl bg-brand p-4"
      style={{ width, minHeight: width * ratio }}
    >
      <NetworkFastImage
        source={picture ? { uri: picture, width } : Images.REWARD_BG}
        contentFit="cover"
        style={{ position: "absolute", inset: 0 }}
      />
      {children}
    </View>
  );
}
