/** Keys of the device's key-value storage, spelled as installed apps have them. */
export const StorageKeys = {
  DEFAULT_Payment: "@defaultPayment",
  RATING_MODAL_NOT_ME_AGAIN: "@ModalRatingNotSowMeAgain",
  APP_SETTINGS: "@appSettings",
  /** Lives in the secure storage. */
  PAYMENT_WITH_BIOMETRY: "@payWithBiometry",
  CANCEL_REASON: "@cancelReason",
  DEFAULT_VEHICLE: "@defaultTaxiVehicle",
  BOOKING_TAXI: "@bookingTheTaxi",
  FCM_TOKEN_SYNC: "@fcmTokenSync",
  GLOBAL_SEARCH_HISTORY: "@globalSearchHistory",
  USED_TO_CONFIRM_LOCATION: "@used_to_confirm_location",
  OUTSTANDING: "@outstanding",
  TAXI_FEEDBACK_LOCK: "@taxi_feedback_lock",
  TAXI_ALERT_INFO: "@taxi_alert_info",
  TAXI_SEARCH: "@taxi_search",
} as const;

/** `status_code` of a store order. */
export const OrderStatusIDs = {
  ORDER_PLACED: 1,
  ACCEPTED_BY_STORE: 2,
  ACCEPTED_BY_DELIVERY_DRIVER: 4,
  PICKED_UP_BY_DELIVERY_DRIVER: 5,
  DELIVERED: 6,
  REFUNDED: 7,
  CANCELLED: 8,
  DECLINED_BY_STORE: 9,
  PAYMENT_DECLINED: 11,
  PAYMENT_NOT_INITIATED: 12,
  PENDING: 14,
  ARRIVED_AT_STORE: 17,
  READY_TO_PICKUP: 18,
} as const;

/** An order line's `item_not_vailable`; each value is also the key of its text. */
export const OrderNotAvailableOptions = {
  CANCEL_ITEM: "Cancel Item",
  CANCEL_ENTIRE_ORDER: "Cancel Order",
  CONTACT_ME: "Contact Me",
} as const;

/** What a new cart line starts with: no choice for when the item is not available. */
export const DefaultAlternateItemOption = { enabled: true, defaultOption: undefined } as const;

export const Payments = { WechatPayValue: "wechatpay" } as const;

/** Every payment that is not cash is "Card", a gateway's too. */
export const PaymentMethod = { Cash: "Cash", Card: "Card" } as const;

export const TaxiTripStatus = { REQUIRE_CHECK: 0, ON_CURRENT_TRIP: 1, NO_TRIP: 2 } as const;
export type TaxiTripStatus = (typeof TaxiTripStatus)[keyof typeof TaxiTripStatus];

/** Values of a trip's `trip_status` and of a trip event's `event`. */
export const TaxiStatus = {
  TAXI_PAID: "TaxiPaid",
  TAXI_ACCEPT: "Accepted",
  TAXI_ACTIVE: "Active",
  TAXI_ARRIVED: "Arrived",
  TAXI_ON_TRIP: "Delivering",
  TAXI_ON_GOING_TRIP: "On Going Trip",
  TRIPCANCELBYADMIN: "TripCancelByAdmin",
  TAXI_END_TRIP: "TaxiEndTrip",
  TAXI_COLLECT_PAYMENT: "TaxiDriverCollect",
  TAXI_COMPLETED: "Finished",
  TAXI_CANCEL: "Canceled",
  TAXI_CHANGE_PAYMENT: "TaxiChangePayment",
  TAXI_FINISH_EVENT: "TripFinishEvent",
  TAXI_DECLINE: "TaxiDeclinedEvent",
  TAXI_CHANGE_PRICE: "TaxiChangePrice",
  TAXI_DRIVER_ACTIVE: "DriverActiveEvent",
  TAXI_DRIVER_ARRIVED: "DriverArrivedEvent",
  TAXI_DRIVER_ONGOING_TRIP: "DriverOnGoingTripEvent",
} as const;

export const ExpressStatus = {
  TripWasStart: "TripWasStart",
  ExpressEndTrip: "ExpressEndTrip",
  DriverActiveEvent: "DriverActiveEvent",
  DriverArrivedEvent: "DriverArrivedEvent",
} as const;

/** A push message's `data.action`. */
export const NotificationAction = {
  CHAT_SUPPORT: "chat_support",
  CHAT_BY_CHANNEL: "chat_by_channel",
} as const;

/** Further values of a push message's `data.action`. */
export const INCOMING_CALL = "incomming_call";
export const PHONE_TOPUP = "topup";

/** A push message's `data.event`. */
export const NotificationEven = { READY_TO_PICKUP: "ReadyToPickupEvent" } as const;

/** A push message's `data.eType`. */
export const EType = { RIDE: "Ride" } as const;

/** @public */
export const InternetStatus = {
  INTERNET_LOST: 0,
  INTERNET_CONNECTED: 1,
  INTERNET_STABLE: 2,
} as const;

/** Server messages that the taxi screens recognise. */
export const MessageError = {
  "Request has already Cancelled": "Request has already Cancelled",
  "No Drivers available in that area!": "No Drivers available in that area!",
  "Request timeout! please retry with a new one": "Request timeout! please retry with a new one",
} as const;

export const Languages = [
  { key: "km", value: "ភាសាខ្មែរ", check: false, icon: "🇰🇭" },
  { key: "en", value: "English", check: false, icon: "🇬🇧" },
  { key: "zh", value: "中文", check: false, icon: "🇨🇳" },
  { key: "fr", value: "Français", check: false, icon: "🇫🇷" },
  { key: "th", value: "ภาษาไทย", check: false, icon: "🇹🇭" },
  { key: "vi", value: "Tiếng Việt", check: false, icon: "🇻🇳" },
  { key: "ja", value: "日本語", check: false, icon: "🇯🇵" },
  { key: "ko", value: "한국어", check: false, icon: "🇰🇷" },
  { key: "id", value: "Bahasa Indonesia", check: false, icon: "🇮🇩" },
] as const;

export type Locale = (typeof Languages)[number]["key"];

/** @public */
export default { OrderStatusIDs, OrderNotAvailableOptions, StorageKeys, Payments };
