import type { DeliveryMethod } from "@/core/store/CartActions";
import type { CloudGroup, StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

/** The menu that an item is bought from. */
export interface MenuOrigin {
  store: StoreRecord;
  serviceId: Id;
  cloud?: CloudGroup;
  deliveryMethod?: DeliveryMethod;
  /** What led to the menu, for reports. */
  analyticBanner?: { id?: Id; spotlight_id?: Id | null; position?: string | null };
  analyticSpotlight?: { id: Id };
  /** The past order that is ordered again, whose checkout led to the menu. */
  originOrderId?: Id;
}
