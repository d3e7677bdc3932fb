import { useState } from "react";

import { type Id, sameId } from "@/core/utils/sameId";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

/** How the person wants the order to come: with cutlery or not, handed over how, and with which note. */
export function useOrderWishes(estimation?: OrderEstimation, firstNote = "") {
  const [utensil, setUtensil] = useState(true);
  const [note, setNote] = useState(firstNote);
  const [optionId, setOptionId] = useState<Id>();
  // The person's choice stays while it isn't offered, such as during another estimate.
  const options = estimation?.delivery_options ?? [];
  const deliveryOption =
    options.find(({ id }) => sameId(id, optionId)) ?? options.find((option) => !!option.default);

  return {
    utensil: { isWanted: utensil, onChange: setUtensil },
    note: { value: note, onChange: setNote },
    deliveryOption: { chosen: deliveryOption, onChoose: setOptionId },
    /** For the payment step. */
    params: { deliveryOption, utensil, deliveryInstruction: note },
  };
}
