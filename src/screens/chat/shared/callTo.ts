import type { Id } from "@/core/utils/sameId";

import type { CallParams } from "./params";

interface Driver {
  id?: Id;
  name?: string | null;
  phone?: string | null;
}

type About = Pick<CallParams, "order_no" | "callerName" | "socket_channel">;

/** How the customer opens a free call to a driver. */
export const callTo = ({ id = "", name, phone }: Driver, about: About): CallParams => ({
  ...about,
  is_incoming_call: false,
  driver_info: { id, name: name ?? "", phone: phone ?? "", type: "driver" },
  driver_phone: phone ?? undefined,
});
