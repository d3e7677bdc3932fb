import { useState } from "react";

import { useSunsettingState } from "@/core/sunsetting/useSunsettingState";
import { useIsUpdateRequired } from "@/navigation/updates/useIsUpdateRequired";

import { AppSunsettingView } from "./AppSunsettingView";

/** Covers the app while the server leads this person to the partner's. Once closed, it stays so. */
export function AppSunsettingBlocker() {
  const { state } = useSunsettingState();
  const [isOpen, setIsOpen] = useState(true);
  return (
    <AppSunsettingView
      // Opened anew, the card lies above an update sheet that came later.
      key={String(useIsUpdateRequired())}
      data={state}
      visible={isOpen && !!state?.enable}
      onClose={() => setIsOpen(false)}
    />
  );
}
