import { StorageKeys } from "@/core/AppConstants";
import { queryClient } from "@/core/queryClient";
import { secureStorage } from "@/platform/secureStorage";

import { paymentKeys } from "../keys";

/** Keeps the payment PIN for a fingerprint or a face to fill in. Without a PIN, it is forgotten. */
export async function setPayWithBiometryPIN(pin?: string) {
  const key = StorageKeys.PAYMENT_WITH_BIOMETRY;
  await (pin ? secureStorage.set(key, pin) : secureStorage.remove(key));
  await queryClient.invalidateQueries({ queryKey: paymentKeys.biometry });
}
