import { type ComponentProps, useRef, useState } from "react";

import { showToast } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { useDelay } from "@/core/hooks/useDelay";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { type AllParams, useMainStackNavigation } from "@/core/navigation";
import { PageName } from "@/core/pages/pages";
import { useOpenPage } from "@/core/pages/useOpenPage";

import { SelectionPaymentMethodType } from "./SelectionPaymentMethodType";
import { SelectOnlinePaymentOption } from "./SelectOnlinePaymentOption";
import type { CardService } from "./useCardListApi";
import { useLinkPaymentMethod } from "./useLinkPaymentMethod";

type Props = Omit<
  ComponentProps<typeof SelectOnlinePaymentOption>,
  "onRequestClose" | "onAddCardPress" | "termNavigation"
> & {
  onVisible(visible: boolean): void;
  /** Where the saved methods are used. */
  service?: CardService;
  /** Where the person goes after a card that was typed in here; else back to the form. */
  nextScreen?: keyof AllParams;
  nextScreenParam?: object | null;
  /** Milliseconds from one sheet to the next. */
  pause?: number;
  /** The person is back from adding a method. The choice shows again. */
  onLinked?(): void;
  /** Leads to where methods are added, for forms that don't do it themselves. */
  onAddElsewhere?(): void;
};

/** The choice of a way to pay, and behind it the ways to add one. */
export function WayToPaySheets({
  onVisible,
  service,
  nextScreen,
  nextScreenParam,
  pause = 700,
  onLinked,
  onAddElsewhere,
  ...choice
}: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const delay = useDelay();
  const openPage = useOpenPage();
  const [isAdding, setIsAdding] = useState(false);
  const [isLinking, setIsLinking] = useState(false);

  function showChoice() {
    onLinked?.();
    onVisible(true);
  }

  // Its screen only goes back when it is done.
  const isVisitingAMK = useRef(false);
  useOnFocus(() => {
    if (isVisitingAMK.current) showChoice();
    isVisitingAMK.current = false;
  });

  const links = useLinkPaymentMethod({
    onLoadingStart: () => setIsLinking(true),
    onLoadingEnd: () => setIsLinking(false),
    onErrorHandler: (text) => showToast({ text, type: "error" }),
    onLinkingCallback: showChoice,
  });

  async function startAdding() {
    await delay(pause);
    if (onAddElsewhere) onAddElsewhere();
    else setIsAdding(true);
  }

  function showTerms() {
    onVisible(false);
    void openPage(PageName.cards);
  }

  return (
    <>
      <SelectOnlinePaymentOption
        {...choice}
        onRequestClose={() => onVisible(false)}
        onAddCardPress={() => void startAdding()}
        termNavigation={showTerms}
      />
      <SelectionPaymentMethodType
        visible={isAdding}
        title="add_bank_or_card"
        service={service}
        onClose={() => setIsAdding(false)}
        onAddABAAccountPress={() => void links.handleLinkAccountABA()}
        onAddABACoFPress={() => void links.handleLinkCard()}
        onAddCybersourceCardPress={() => void links.handleLinkCybersource()}
        onAddMpgsCardPress={() =>
          links.handleLinkCardMPGS({ nextScreen, nextScreenParam, onBack: onLinked })
        }
        onAddAMKPress={() => {
          isVisitingAMK.current = true;
          navigation.navigate("AddAMKCardScreen");
        }}
      />
      <LoadingModal visible={isLinking} />
    </>
  );
}
