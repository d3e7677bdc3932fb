/*
 * Draws the picture, title and text that explain how to use a reward, as one card that opens a
 * link when there is one.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Instruction } from "@/core/api/rewards";
import { openLink } from "@/platform/openLink";

/** How a reward is used. A tap tells more, where there is more. */
export function RedeemInstruction({ data }: { data: Instruction }) {
  // The 34 narrows the content width to about that of the card. With a content width of 434 it
  // gives 400, which is the width asked of the picture and makes it 100 high.
  const width = useContentWidth() - 34;
  const {
    instruction_image: image,
    instruction_title: title,
    instruction_desc: text,
    instruction_link: link,
  } = data;
  // A link alone is not enough to show the card, as there would be nothing to press on.
  if (!image && !title && !text) return null;
  // Without a link the card has no role and takes no press, so it reads as plain content. The test
  // in onPress also narrows the type, since openLink is called with a link that is set.
  return (
    <TouchableOpacity
      role={link ? "link" : undefined}
      disabled={!link}
      className="overflow-hidden rounded-2xl border border-border bg-card"
      onPress={() => link && void openLink(link)}
    >
      {image && (
        <NetworkFastImage
          source={{ uri: image, width }}
          contentFit="cover"
          style={{ width: "100%", height: width / 4 }}
        />
      )}
      {(title || text) && (
        <View className="flex-row items-center gap-3 p-4">
          <View className="flex-1 gap-1">
            {title && <TextProximaSoft className="font-bold text-brand">{title}</TextProximaSoft>}
            {text && <TextProximaSoft>{text}</TextProximaSoft>}
          </View>
          <Icon set="Ionicons" name="chevron-forward" size={20} />
        </View>
      )}
    </TouchableOpacity>
  );
}
