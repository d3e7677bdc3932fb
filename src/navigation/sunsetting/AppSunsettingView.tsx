/*
 * Turns a sunsetting record into a modal with image, title and text, plus a partner button in the
 * footer when the record has a deeplink.
 */
import { View } from "react-native";

import { PartnerButton } from "@/components/buttons/PartnerButton";
import { DummyInfoModal } from "@/components/overlays/DummyInfoModal";
import type { Sunsetting } from "@/core/store/sunsetting";

interface Props {
  data?: Sunsetting;
  visible: boolean;
  onClose(): void;
}

/** Tells about the partner's app. A hard sunsetting can't be closed. */
export function AppSunsettingView({ data = {}, visible, onClose }: Props) {
  // Without data every field is undefined: no footer appears, and the modal gets onClose, which
  // only the type "hard" withholds.
  const { type, deeplink, image, title, description } = data;
  return (
    <DummyInfoModal
      visible={visible}
      data={{ image, title, body: description }}
      onClose={type === "hard" ? undefined : onClose}
      footer={
        deeplink && (
          <View className="px-6 pb-2">
            <PartnerButton title="continue_on_trelis" link={deeplink} />
          </View>
        )
      }
    />
  );
}
