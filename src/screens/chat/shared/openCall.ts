import { isOpen, openAbove } from "@/core/navigation";

import type { CallParams } from "./params";

/** Opens a free call. Whoever is in one already comes back to that, as it is. */
export const openCall = (params: CallParams) =>
  openAbove("CallScreen", isOpen("CallScreen") ? undefined : params);
