import { useMutation } from "@tanstack/react-query";
import { useRef } from "react";

import AuthApi from "@/core/api/AuthApi";
import { firstMessage } from "@/core/utils/ErrorUtils";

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
  const check = useMutation({
    mutationFn({ phoneNumber, countryCode = "+855", attachedEmail }: Phone) {
      inFlight.current?.abort();
      const { signal } = (inFlight.current = new AbortController());
      const phone = { number: phoneNumber, countryCode };
      return AuthApi.isAvailablePhone(phone, attachedEmail, { signal });
    },
  });
  return {
    available: check.isSuccess,
    loading: check.isPending,
    errorMsg: check.isError ? firstMessage(check.error) : undefined,
    verifier: check.data?.data.verifier ?? "",
    onCheckAvailablePhone: check.mutate,
  };
}
