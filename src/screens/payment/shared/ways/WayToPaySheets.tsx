import { type ComponentProps, useState } from "react";

import { useDelay } from "@/core/hooks/useDelay";
import type { AllParams } from "@/core/navigation";
import { PageName } from "@/core/pages/pages";
import { useOpenPage } from "@/core/pages/useOpenPage";

import { AddMethodSheet } from "./AddMethodSheet";
import { SelectOnlinePaymentOption } from "./SelectOnlinePaymentOption";
import type { CardService } from "./useCardListApi";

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
  const delay = useDelay();
  const openPage = useOpenPage();
  const [isAdding, setIsAdding] = useState(false);

  function showChoice() {
    onLinked?.();
    onVisible(true);
  }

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
      <AddMethodSheet
        visible={isAdding}
        title="add_bank_or_card"
        service={service}
        cardParams={{ nextScreen, nextScreenParam, onBack: onLinked }}
        onClose={() => setIsAdding(false)}
        onLinked={showChoice}
      />
    </>
  );
}
