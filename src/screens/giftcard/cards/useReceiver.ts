import { useState } from "react";

import { isPhoneComplete } from "@/components/fields/phoneText";
import { recordOf } from "@/core/api/answers";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import UserApi from "@/core/api/UserApi";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { isRefusal } from "@/screens/payment/shared/isRefusal";

interface Phone {
  /** National, without the leading 0. */
  phone: string;
  code: number;
}

interface Tested extends Phone {
  name?: string;
  invalidMsg?: string;
  /** The server has said nothing about the number. */
  failure?: unknown;
}

const isSame = (one: Phone, other?: Phone) => one.phone === other?.phone && one.code === other.code;

/** The friend who gets the card. Only a number that the server knows, and that is still there, counts. */
export function useReceiver() {
  const [receiver, setReceiver] = useState<Phone>({ phone: "", code: DefaulPhoneCode.code });
  const [tested, setTested] = useState<Tested>();
  const [isTesting, setIsTesting] = useState(false);
  const result = isSame(receiver, tested) ? tested : undefined;
  const isComplete = isPhoneComplete(receiver.code, receiver.phone);

  /** @param change What the field has just taken, which may not be held yet. */
  async function test(change: Partial<Phone> = {}) {
    const asked = { ...receiver, ...change };
    const isSettled = isSame(asked, tested) && !tested?.failure && tested?.invalidMsg === undefined;
    if (isSettled || !isPhoneComplete(asked.code, asked.phone)) return;
    setIsTesting(true);
    const answer = await UserApi.checkPhoneNumber({
      phoneNumber: asked.phone,
      countryCode: String(asked.code),
    })
      .then(({ data }) => ({ name: recordOf<{ name?: string }>(data).name }))
      .catch((failure) =>
        isRefusal(failure) ? { invalidMsg: firstMessage(failure) ?? "" } : { failure },
      );
    setTested({ ...asked, ...answer });
    setIsTesting(false);
  }

  return {
    receiver,
    change: (next: Partial<Phone>) => setReceiver((current) => ({ ...current, ...next })),
    test,
    isTesting,
    isComplete,
    name: result?.name,
    invalidMsg: result?.invalidMsg,
    failure: result?.failure,
    isKnown: !!result && !result.failure && result.invalidMsg === undefined,
  };
}
