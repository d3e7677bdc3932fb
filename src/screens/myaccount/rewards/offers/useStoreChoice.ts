/*
 * Keeps whether the company sheet is open, and passes the company on at once or after a choice.
 */
import { useState } from "react";

import type { RedeemCompany } from "@/core/api/rewards";
import { useDelay } from "@/core/hooks/useDelay";

/** Opens an offer at its one company, or asks at which of them. */
export function useStoreChoice(companies: RedeemCompany[], open: (company: RedeemCompany) => void) {
  const delay = useDelay();
  const [isChoosing, setIsChoosing] = useState(false);
  return {
    start() {
      // An empty list opens the sheet too, so callers disable their cards for it.
      if (companies.length === 1) open(companies[0]!);
      else setIsChoosing(true);
    },
    chooser: {
      visible: isChoosing,
      onClose: () => setIsChoosing(false),
      async onSelected(company: RedeemCompany) {
        // Closes the sheet before the 600 ms wait, so that the next screen comes after it.
        setIsChoosing(false);
        await delay(600);
        open(company);
      },
    },
  };
}
