import { useMutation } from "@tanstack/react-query";
import { isCancel } from "axios";
import { useEffect, useRef } from "react";

import AuthApi from "@/core/api/AuthApi";
import { firstMessage, parseErrorSync } from "@/core/utils/ErrorUtils";

interface Phone {
  /** National, without the leading 0. */
  phoneNumber: string;
  /** The dialling code's digits. */
  countryCode?: string;
  /** The e-mail address that the account will have. */
  attachedEmail?: string;
}

/** Asks whether a phone number is still free, and who verifies it. Only the latest check counts. */
export function useAvailableSignupPhone() {
  const inFlight = useRef<AbortController>(null);
  useEffect(() => () => inFlight.current?.abort(), []);

  const check = useMutation({
    mutationFn: ({
      phoneNumber: number,
      countryCode = "+855",
      attachedEmail,
      signal,
    }: Phone & { signal: AbortSignal }) =>
      AuthApi.isAvailablePhone({ number, countryCode }, attachedEmail, signal),
    // Retries by itself while offline, since the number would have to be typed again otherwise.
    retry: (_, failure) => !isCancel(failure) && parseErrorSync(failure).status === 0,
    retryDelay: 3000,
  });
  const failure = check.error ?? check.failureReason;

  const onCheckAvailablePhone = (phone: Phone) => {
    inFlight.current?.abort();
    inFlight.current = new AbortController();
    check.mutate({ ...phone, signal: inFlight.current.signal });
  };

  return {
    available: check.isSuccess,
    loading: check.isPending,
    errorMsg: failure ? firstMessage(failure) : undefined,
    verifier: check.data?.verifier ?? "",
    onCheckAvailablePhone,
  };
}
