import { isOpen, openAbove } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import type { CallParams } from "./params";

/** Opens a free call. Whoever is in one already comes back to that, as it is. */
export const openCall = (params: CallParams) =>
  openAbove("CallScreen", isOpen("CallScreen") ? undefined : params);

interface Driver {
  id?: Id;
  name?: string | null;
  phone?: string | null;
}

type About = Pick<CallParams, "order_no" | "callerName" | "socket_channel">;

export const callDriver = ({ id = "", name, phone }: Driver, about: About) =>
  openCall({
    ...about,
    is_incoming_call: false,
    driver_info: { id, name: name ?? "", phone: phone ?? "", type: "driver" },
    driver_phone: phone ?? undefined,
  });
