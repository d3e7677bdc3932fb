import { StorageKeys } from "@/core/AppConstants";
import { delay } from "@/core/utils/CoreUtils";
import { within } from "@/core/utils/within";
import { biometrics } from "@/platform/biometrics";
import { secureStorage } from "@/platform/secureStorage";

import { PaymentApi } from "../PaymentApi";

const patience = 5000;

/** The PIN that is kept for a fingerprint or a face, if it still holds and the person shows theirs. */
export async function askForKeptPin(): Promise<string | undefined> {
  try {
    const pin = await secureStorage.get(StorageKeys.PAYMENT_WITH_BIOMETRY);
    if (!pin) return undefined;
    // Nothing tells the person to wait for it.
    if (!(await within(patience, PaymentApi.pinVerify({ pin })))) return undefined;
    await delay(500);
    if (!(await biometrics.confirm("Allow Zorvik enable Face ID for Card payment")))
      return undefined;
    await delay(500);
    return pin;
  } catch {
    return undefined;
  }
}
