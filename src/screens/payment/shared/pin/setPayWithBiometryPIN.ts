import { queryOptions } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";
import { queryClient } from "@/core/queryClient";
import { secureStorage } from "@/platform/secureStorage";

export const keptPinQuery = queryOptions({
  queryKey: ["pay-with-touch-id-enabled"],
  queryFn: async () => (await secureStorage.get(StorageKeys.PAYMENT_WITH_BIOMETRY)) || null,
});

/** Keeps the payment PIN for a fingerprint or a face to fill in. Without a PIN, it is forgotten. */
export async function setPayWithBiometryPIN(pin?: string) {
  const key = StorageKeys.PAYMENT_WITH_BIOMETRY;
  await (pin ? secureStorage.set(key, pin) : secureStorage.remove(key));
  await queryClient.invalidateQueries(keptPinQuery);
}
