/*
 * A pressable picture with an optional title, which shows that it is busy while its press is being
 * handled. The press runs through useSubmit, whose isBusy drives both the accessibility state and
 * the overlay on the picture.
 */
import { Pressable, View } from "react-native";

import { OpeningOverlay } from "@/components/banners/OpeningOverlay";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useSubmit } from "@/core/hooks/useSubmit";

interface Props {
  image?: string | null;
  title?: string | null;
  width: number;
  /** Of the picture. */
  height: number;
  /**
   * May return a promise. The async wrapper around the call hands it on to submit, and turns a
   * plain return or a throw into a promise as well.
   */
  onPress(): unknown;
}

/** A picture with up to two lines below it. */
export function PictureTile({ image, title, width, height, onPress }: Props) {
  const { submit, isBusy } = useSubmit();
  return (
    <Pressable
      role="button"
      aria-label={title ?? undefined}
      aria-busy={isBusy}
      className="active:opacity-80"
      style={{ width }}
      onPress={() => void submit(async () => onPress())}
    >
      <View className="overflow-hidden rounded-lg bg-muted" style={{ height }}>
        <NetworkFastImage
          source={{ uri: image, width: 400 }}
          contentFit="cover"
          transition={200}
          style={{ width, height }}
        />
        {isBusy && <OpeningOverlay />}
      </View>
      {!!title && (
        <TextProximaSoft numberOfLines={2} className="mt-2 text-sm font-medium">
          {title}
        </TextProximaSoft>
      )}
    </Pressable>
  );
}
