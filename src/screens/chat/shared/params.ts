import type { CallParty } from "@/core/api/AuthApi";
import type { Id } from "@/core/utils/sameId";

/** What support gets to know beforehand. */
export interface SupportConversation {
  /** By their names, such as "Order". */
  attributes?: Record<string, unknown>;
  /** Such as "order: #ZV-1001". */
  tags?: string[];
}

export interface SupportChatParams extends SupportConversation {
  /** A mini app's own chat, in place of the app's. */
  configs?: { identity?: unknown; websiteToken?: string; baseUrl?: string };
}

export interface CallParams {
  /** The order's or trip's. Without it there is no call. */
  order_no?: Id;
  /** Whom the customer talks to. */
  driver_info?: CallParty;
  /** Offered when nobody answers. */
  driver_phone?: string;
  /** The customer's id, "_" and the driver's id, or a taxi trip's `calling_channel`. */
  socket_channel?: string;
  is_incoming_call?: boolean;
  /** "incomming_call" for a call that can be answered. */
  action?: string;
  callerName?: string;
}

export interface TripChatParams {
  /** The order's or trip's `tracking_channel`, as text. */
  channel: string;
  /** The driver's, as is the picture. */
  name?: string;
  profile?: string;
  subtitle?: string;
  /** "delivery" or "taxi", which have their own saved messages. */
  service?: string;
}
