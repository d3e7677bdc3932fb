/*
 * Shows a registration gate's image, title, description and link in two shapes: a card that sits
 * in a page, and a modal whose visibility the caller controls. Both take their texts straight from
 * the same gate and keep no state of their own. The button that leads out of the app appears only
 * when the gate carries a deeplink.
 */
import { useWindowDimensions, View } from "react-native";

import { PartnerButton } from "@/components/buttons/PartnerButton";
import { DummyInfoModal } from "@/components/overlays/DummyInfoModal";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { PartnerText } from "@/components/text/PartnerText";
import type { RegistrationGate } from "@/core/api/HomeContentApi";

/** Takes the place of the services when the app takes no new users. */
export function RegistrationClosedCard({ gate }: { gate: RegistrationGate }) {
  const { image, title, description, deeplink } = gate;
  // The image is as wide as the window up to 672, less 32: a window of 390 gives 358, and any
  // window from 672 up gives 640.
  const window = useWindowDimensions();
  return (
    <View className="overflow-hidden rounded-2xl border border-border bg-card">
      {image && <ImageRatio source={{ uri: image }} width={Math.min(window.width, 672) - 32} />}
      <View className="gap-3 p-4">
        <PartnerText face="Bold" role="heading" fontSize={22}>
          {title}
        </PartnerText>
        <PartnerText fontSize={15} lineHeight={24}>
          {description}
        </PartnerText>
        {deeplink && <PartnerButton title="open_trelis_app" link={deeplink} />}
      </View>
    </View>
  );
}

interface ModalProps {
  gate: RegistrationGate;
  visible: boolean;
  onClose(): void;
}

/** Tells somebody who wants to register why they can't. */
export const RegistrationClosedModal = ({ gate, ...props }: ModalProps) => (
  <DummyInfoModal
    {...props}
    data={{ image: gate.image, title: gate.title, body: gate.description }}
    footer={
      gate.deeplink && (
        <View className="px-6">
          <PartnerButton title="continue_on_trelis" link={gate.deeplink} />
        </View>
      )
    }
  />
);
