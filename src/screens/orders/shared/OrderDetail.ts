import type { DeliveryMethod } from "@/core/store/CartActions";
import type { AttributeItem, ItemOption } from "@/core/store/records";
import type { Flag } from "@/core/utils/flags";
import type { LoosePoint } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";

type Text = string | null;
/** Shown exactly as the server sends it. */
export type Amount = number | string | null;

export interface OrderCompany extends LoosePoint {
  id: Id;
  name?: Text;
  /** May contain blanks. */
  phone?: Text;
  location?: Text;
  image?: Text;
  is_wholesale?: boolean;
}

/** Where the order goes, as it was saved with it. */
export interface OrderAddress {
  iUserAddressId?: Id | null;
  iUserId?: Id | null;
  vServiceAddress?: Text;
  vLatitude?: number | string | null;
  vLongitude?: number | string | null;
  vBuildingNo?: Text;
  /** The label, such as home or work. */
  vAddressType?: Text;
  eType?: Text;
  eUserType?: Text;
  /** The note that goes with the address. */
  vLandmark?: Text;
}

interface OrderDriver {
  id: Id;
  name?: Text;
  phone?: Text;
  image?: Text;
}

export interface ETicket {
  ticket_no?: Id | null;
  used?: Flag;
  used_date?: Text;
  /** Above 0 when it has expired. */
  expired?: number | null;
  expired_date?: Text;
}

export interface OrderDetailLine {
  iMenuItemId: Id;
  food_name?: Text;
  food_image_url?: Text;
  item_option_url?: Text;
  /** The first entry is the chosen option. */
  options?: ({ id: Id } & Partial<ItemOption>)[] | null;
  attributes?: AttributeItem[] | null;
  /** The chosen option and add-ons in words. */
  options_name?: Text;
  iQty: number | string;
  fPrice: number | string;
  fSubTotal?: Amount;
  /** The customer's wish. */
  tInstruction?: Text;
  is_free_item?: boolean;
  /** One of `OrderNotAvailableOptions`. */
  item_not_vailable?: Text;
  etickets?: ETicket[] | null;
}

/** One store's part of a Cloud order. */
export interface CloudStoreOrder {
  company?: OrderCompany | null;
  status?: Text;
  orderDetail?: OrderDetailLine[] | null;
  food_price?: Amount;
}

/** What an order costs. */
export interface OrderBill {
  food_price?: Amount;
  tax?: Amount;
  service_charge?: Amount;
  packing_charge?: Amount;
  parking_fee?: Amount;
  delivery_fee?: Amount;
  cloud_pickup_fee?: Amount;
  tip_amount?: Amount;
  surge_price?: Amount;
  /** A translation key. */
  surge_price_title?: Text;
  offer_discount?: Amount;
  offer_delivery_discount?: Amount;
  payment_discount?: Amount;
  coupon_discount?: Amount;
  plan_delivery?: Amount;
  plan_delivery_title?: Text;
  /** While it is set, the bill shows `plan_discount_order`. */
  plan_subtotal?: Amount;
  plan_subtotal_title?: Text;
  plan_discount_order?: Amount;
  /** The same discount as `plan_delivery`, for orders of tickets. */
  plan_discount_delivery?: Amount;
  wallet_adjustment?: Amount;
  /** Paid by gift card. */
  prize?: Amount;
  collect_from_customer?: Amount;
}

/** An order from one store, or from several of a Cloud. */
export interface OrderDetail extends OrderBill {
  order_id: Id;
  order_no?: Id | null;
  serive_id?: Id | null;
  /** Its name, for people. */
  status?: Text;
  /** One of `OrderStatusIDs`. */
  status_code?: number | string | null;
  cancel_reason?: Text;
  /** For people. `timestamp` says the same for programs. */
  order_date?: Text;
  timestamp?: number | string | null;
  scheduled_at?: Text;
  /** The same for a Cloud order. */
  scheduled_date?: Text;
  pickup_at?: Text;
  delivery_method?: DeliveryMethod | null;
  delivery_instruction?: Text;
  payment_method?: Text;
  /** The cash that the customer will hand over. */
  customer_will_pay?: Amount;
  utensil?: boolean;
  /** Set for tickets, and not for anything that is delivered. */
  eticket?: boolean;
  /** The customer collects it. */
  self_service?: boolean;
  /** The customer may confirm that it is collected. */
  can_complete_order?: boolean;
  allow_rating?: boolean;
  /** The app offers calls to the store and the driver instead. */
  call_center_not_available?: boolean;
  /** Where the driver's position is. */
  tracking_channel?: Id | null;
  /** The driver may call through the app. */
  enable_socket?: boolean;
  company?: OrderCompany | null;
  customerAddress?: OrderAddress | null;
  driver?: OrderDriver | null;
  orderDetail?: OrderDetailLine[] | null;
  cloud?: { title?: Text; description?: Text } | null;
  /** Cloud orders only, even if the list is empty. */
  cloud_details?: CloudStoreOrder[] | null;
}

/** Where an order goes, if it says so. */
export const placeOfAddress = (address?: OrderAddress | null): LoosePoint => ({
  latitude: address?.vLatitude,
  longitude: address?.vLongitude,
});
