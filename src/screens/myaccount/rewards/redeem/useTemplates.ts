import { useState } from "react";

import { useGetTemplateRedeem } from "../parts/queries";

/** The amounts that points buy, and the one that is chosen: at first the least. */
export function useTemplates(type: "lucky_draw" | "donation") {
  const query = useGetTemplateRedeem(type);
  const [position, setPosition] = useState(0);
  const list = query.data ?? [];
  /** A shorter list may have come since. */
  const selected = list.at(position);
  return { query, list, position, setPosition, selected };
}

export type Templates = ReturnType<typeof useTemplates>;
