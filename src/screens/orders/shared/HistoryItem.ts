import type { Id } from "@/core/utils/sameId";

import type { Amount } from "./OrderDetail";

type Text = string | null;

export interface GivenRating {
  /** 1 to 5 stars. */
  rating?: number | string | null;
  message?: Text;
}

/** A store of a Cloud order. */
export interface CloudChild {
  company_id: Id;
  company_name?: Text;
  company_image?: Text;
  company_rating?: GivenRating | null;
}

/** One row of the order history. */
export interface HistoryItem {
  id: Id;
  order_no?: Id | null;
  /** Its name, for people. */
  status?: Text;
  /** One of `OrderStatusIDs`. */
  status_code?: number | string | null;
  status_id?: Id | null;
  image?: Text;
  company_name?: Text;
  company_addr?: Text;
  company_phone?: Text;
  delivery_method?: Text;
  order_date_time?: Text;
  currency_symbol?: Text;
  total?: Amount;
  scheduled_at?: Text;
  /** It can be followed live. */
  tracking?: boolean;
  self_service?: boolean;
  eticket?: boolean;
  /** The store, the driver and support can be called. */
  contact_support?: boolean;
  call_center_not_available?: boolean;
  driver_id?: Id | null;
  driver_phone?: Text;
  allow_rating?: boolean;
  allow_reorder?: boolean;
  rating_driver?: GivenRating | null;
  rating_company?: GivenRating | null;
  is_cloud?: boolean;
  cloud_children?: CloudChild[] | null;
}
