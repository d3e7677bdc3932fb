/*
 * Draws a spotlight as a pressable picture of a given size, with its title at the bottom and its
 * badge in the top left corner if it has them. The dark gradient is drawn before the title, so
 * that white letters stay readable on a bright picture.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { Gradient } from "@/components/theme/Gradient";

import type { Spotlight } from "../shared/catalogueRecords";

interface Props {
  data: Spotlight;
  /**
   * Width and height size both the frame and the picture. The image itself is requested at a width
   * of 150, whatever the frame's size.
   */
  width: number;
  height: number;
  /**
   * Gets the whole spotlight back, so one handler can serve a list of cards.
   */
  onPress(spotlight: Spotlight): void;
}

/** A spotlight as its picture. */
export const SpotLightItem = ({ data, width, height, onPress }: Props) => (
  <TouchableOpacity
    role="button"
    aria-label={data.title ?? undefined}
    className="overflow-hidden rounded-xl bg-accent"
    style={{ width, height }}
    onPress={() => onPress(data)}
  >
    <NetworkFastImage
      source={{ uri: data.image, width: 150 }}
      contentFit="cover"
      style={{ width, height }}
    />
    {!!data.title && (
      <View className="absolute inset-0 justify-end p-2.5">
        <Gradient isVertical from="black" fromOpacity={0} to="black" toOpacity={0.6} />
        <TextProximaSoft fontSize={12} fontWeight="600" className="text-white">
          {data.title}
        </TextProximaSoft>
      </View>
    )}
    {!!data.badge && (
      <View className="absolute top-2.5 left-2.5 rounded bg-white px-1.5 py-0.5">
        <TextProximaSoft fontSize={10} className="text-neutral-600">
          {data.badge}
        </TextProximaSoft>
      </View>
    )}
  </TouchableOpacity>
);
