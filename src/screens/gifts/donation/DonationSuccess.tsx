/*
 * Thanks the donor in a modal that shows the donee's picture, if there is one, and a translated
 * message with the donee's name and the amount. It keeps no state: the caller decides when it is
 * visible and what follows onClose.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Donee } from "@/core/store/records";

interface Props {
  visible: boolean;
  donee: Donee;
  amount: number;
  /**
   * Called from the ok button and also handed to the modal, so both ways out run the same steps.
   */
  onClose(): void;
}

export function DonationSuccess({ visible, donee, amount, onClose }: Props) {
  // Sets the image size to request and, halved, the picture's height: a content width of 390 gives
  // 352 and 176.
  const width = useContentWidth() - 38;
  return (
    <BackdropModal visible={visible} onClose={onClose} ignoresBackdrop className="p-4">
      <View className="items-center gap-4 overflow-hidden rounded-2xl border border-border bg-popover pb-6">
        {donee.image && (
          <NetworkFastImage
            source={{ uri: donee.image, width }}
            contentFit="cover"
            style={{ width: "100%", height: width / 2 }}
          />
        )}
        <TextProximaSoft
          role="heading"
          code="congratulations"
          fontSize={22}
          className="font-bold"
        />
        <TextProximaSoft
          code="msg_success_donation"
          params={{ to: donee.name, amount }}
          className="px-6 text-center leading-relaxed"
        />
        <Button title="ok" tone="brand" className="min-w-40" onPress={onClose} />
      </View>
    </BackdropModal>
  );
}
