import { useQuery } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";
import { biometrics } from "@/platform/biometrics";
import { secureStorage } from "@/platform/secureStorage";

import { paymentKeys } from "../keys";
import { setPayWithBiometryPIN } from "./setPayWithBiometryPIN";

/** What the device can recognise people by, and whether that fills in the payment PIN. */
export function useTouchId() {
  const { data: supportedType } = useQuery({
    queryKey: ["touch-id-supported"],
    queryFn: () => biometrics.kinds(),
  });
  const { data: payWithBiometryPIN } = useQuery({
    queryKey: paymentKeys.biometry,
    queryFn: async () => (await secureStorage.get(StorageKeys.PAYMENT_WITH_BIOMETRY)) || null,
  });
  return {
    supportedType,
    suported: !!supportedType?.length,
    isFaceIdSupported: !!supportedType?.includes("face"),
    payWithBiometryPIN,
    setPayWithBiometryPIN,
    authenticate: biometrics.confirm,
  };
}
