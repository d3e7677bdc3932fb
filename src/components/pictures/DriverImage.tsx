/*
 * Shows one address twice: as a round thumbnail, and larger in a modal. A single boolean links the
 * two: the thumbnail sets it, and both the button in the corner and the modal's own request to
 * close clear it through the same `close`.
 */
import { useState } from "react";
import { View } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { BottomSheetButton } from "../buttons/BottomSheetButton";
import { CloseButton } from "../buttons/CloseButton";
import { BackdropModal } from "../overlays/BackdropModal";
import { NetworkFastImage } from "./NetworkFastImage";

/** A driver's photo. A press enlarges it, so that people recognise who comes. */
export function DriverImage({ uri }: { uri?: string | null }) {
  const translate = useTranslate();
  // Both pictures are asked for in their own size, so opening loads a second address: at a pixel
  // ratio of 2 that is `w=500`, after `w=120` for the thumbnail.
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <BottomSheetButton
        accessibilityLabel={translate("photo")}
        className="m-4 size-[60px] items-center justify-center overflow-hidden rounded-full bg-secondary"
        onPress={() => setIsOpen(true)}
      >
        <NetworkFastImage
          source={{ uri, width: 60 }}
          style={{ width: 58, height: 58, borderRadius: 29 }}
        />
      </BottomSheetButton>
      <BackdropModal visible={isOpen} onClose={close} className="px-4">
        <View className="h-1/2 items-center justify-center rounded-md bg-background">
          <NetworkFastImage source={{ uri, width: 250 }} style={{ width: 250, height: 250 }} />
          <CloseButton className="absolute top-1 right-1" onPress={close} />
        </View>
      </BackdropModal>
    </>
  );
}
