import { StorageKeys } from "@/core/AppConstants";

/**
 * What belongs to the signed-in person. A logout forgets all of it, and every sign-in what somebody
 * else has left on the device. Whoever keeps something new of theirs names it here, or, if it lies in
 * memory, gives it to `onPersonForgotten`. Answers of the server need no entry: the whole query cache
 * is forgotten.
 */
export const belongings = {
  /**
   * Slices of the store, which a logout empties. A guest's own go on into the sign-in. The express
   * draft waits for its owner, and goes when somebody else signs in.
   */
  slices: ["cart", "user", "inbox", "taxi", "applyVantra", "sunsetting"],
  /** Entries of the device's key-value storage. */
  stored: [
    "userInfo",
    "profile",
    StorageKeys.DEFAULT_Payment,
    StorageKeys.DEFAULT_VEHICLE,
    StorageKeys.BOOKING_TAXI,
    StorageKeys.FCM_TOKEN_SYNC,
    StorageKeys.GLOBAL_SEARCH_HISTORY,
    StorageKeys.USED_TO_CONFIRM_LOCATION,
    StorageKeys.OUTSTANDING,
    StorageKeys.TAXI_FEEDBACK_LOCK,
    StorageKeys.TAXI_SEARCH,
  ],
  /** Entries of its secure storage. The credentials have a store of their own. */
  secret: [StorageKeys.PAYMENT_WITH_BIOMETRY],
} as const;
