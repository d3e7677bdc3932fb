import type { StoreRecord } from "@/core/store/records";

/** The server writes its flags as true, 1 or "1". What it doesn't say is open. */
export const isClosed = ({ store_open }: Pick<StoreRecord, "store_open">) =>
  store_open !== undefined && !Number(store_open);
