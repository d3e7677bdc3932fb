import { queryOptions, useQuery } from "@tanstack/react-query";

import { biometrics } from "@/platform/biometrics";

import { keptPinQuery, setPayWithBiometryPIN } from "./setPayWithBiometryPIN";

const biometryKindsQuery = queryOptions({
  queryKey: ["touch-id-supported"],
  queryFn: () => biometrics.kinds(),
});

/** What the device can recognise people by, and whether that fills in the payment PIN. */
export function useTouchId() {
  const { data: supportedType } = useQuery(biometryKindsQuery);
  const { data: payWithBiometryPIN } = useQuery(keptPinQuery);
  return {
    supportedType,
    suported: !!supportedType?.length,
    isFaceIdSupported: !!supportedType?.includes("face"),
    payWithBiometryPIN,
    setPayWithBiometryPIN,
    authenticate: biometrics.confirm,
  };
}
