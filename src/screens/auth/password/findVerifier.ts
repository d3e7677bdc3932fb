import { isAxiosError } from "axios";

import AuthApi from "@/core/api/AuthApi";
import { firstMessage } from "@/core/utils/ErrorUtils";

/** Who sends codes to the phone of an account. Rejects when no account has the number. */
export async function findVerifier(phone: { number: string; countryCode: string }) {
  try {
    await AuthApi.isAvailablePhone(phone);
  } catch (failure) {
    // The server's way to say that it knows the number.
    if (firstMessage(failure) !== "This phone number already exist") throw failure;
    return isAxiosError<{ verifier?: string }>(failure)
      ? failure.response?.data.verifier
      : undefined;
  }
  throw new Error("Phone number does not exist");
}
