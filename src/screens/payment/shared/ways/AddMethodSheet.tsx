import { type ComponentProps, useRef, useState } from "react";

import { showToast } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { type AllParams, useMainStackNavigation } from "@/core/navigation";

import { SelectionPaymentMethodType } from "./SelectionPaymentMethodType";
import { useLinkPaymentMethod } from "./useLinkPaymentMethod";

interface Props extends Pick<
  ComponentProps<typeof SelectionPaymentMethodType>,
  "visible" | "title" | "options" | "service" | "onClose"
> {
  /** For the screen on which a card is typed in. */
  cardParams: AllParams["PaymentAddCardScreen"];
  /** The person is back from where any other kind is added. */
  onLinked(): void;
}

/** Asks what kind of card or account to add, and takes the person to where that is done. */
export function AddMethodSheet({ cardParams, onLinked, ...sheet }: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const [isLinking, setIsLinking] = useState(false);

  // Its screen only goes back when it is done.
  const isVisitingAMK = useRef(false);
  useOnFocus(() => {
    if (isVisitingAMK.current) onLinked();
    isVisitingAMK.current = false;
  });

  const links = useLinkPaymentMethod({
    onLoadingStart: () => setIsLinking(true),
    onLoadingEnd: () => setIsLinking(false),
    onErrorHandler: (text) => showToast({ text, type: "error" }),
    onLinkingCallback: onLinked,
  });

  return (
    <>
      <SelectionPaymentMethodType
        {...sheet}
        onAddABAAccountPress={() => void links.handleLinkAccountABA()}
        onAddABACoFPress={() => void links.handleLinkCard()}
        onAddCybersourceCardPress={() => void links.handleLinkCybersource()}
        onAddMpgsCardPress={() => links.handleLinkCardMPGS(cardParams)}
        onAddAMKPress={() => {
          isVisitingAMK.current = true;
          navigation.navigate("AddAMKCardScreen");
        }}
      />
      <LoadingModal visible={isLinking} />
    </>
  );
}
