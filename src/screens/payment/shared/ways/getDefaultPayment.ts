import AsyncStorage from "@react-native-async-storage/async-storage";

import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { StorageKeys } from "@/core/AppConstants";
import { JSONParse } from "@/core/utils/CoreUtils";

/**
 * How the user likes to pay. The card or gateway itself is found again in what is offered now: its
 * tokens are never kept on the device.
 */
export type DefaultPayment =
  | { type: "card"; data: Pick<PaymentCard, "id"> }
  | { type: "online"; data: Pick<PaymentProvider, "value"> }
  | { type: "cash"; data?: undefined };

export async function getDefaultPayment(): Promise<DefaultPayment | undefined> {
  const text = await AsyncStorage.getItem(StorageKeys.DEFAULT_Payment).catch(() => null);
  return (JSONParse(text, null) as DefaultPayment | null) ?? undefined;
}
