import { Pressable, View } from "react-native";

import { NetworkFastImage } from "@/components/NetworkFastImage";
import { TextProximaSoft } from "@/components/TextProximaSoft";

interface Props {
  image?: string | null;
  title?: string | null;
  width: number;
  /** Of the picture. */
  height: number;
  onPress(): void;
}

/** A picture with up to two lines below it. */
export const PictureTile = ({ image, title, width, height, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={title ?? undefined}
    className="active:opacity-80"
    style={{ width }}
    onPress={onPress}
  >
    <View className="overflow-hidden rounded-lg bg-muted" style={{ height }}>
      <NetworkFastImage
        source={{ uri: image, width: 400 }}
        contentFit="cover"
        transition={200}
        style={{ width, height }}
      />
    </View>
    {!!title && (
      <TextProximaSoft numberOfLines={2} className="mt-2 text-sm font-medium">
        {title}
      </TextProximaSoft>
    )}
  </Pressable>
);
