import type { DeliveryLocation } from "@/core/store/records";

/** Whether an address has coordinates. */
export const hasPlace = (address?: DeliveryLocation) =>
  !!Number(address?.latitude) && !!Number(address?.longitude);
