import { useRef, useState } from "react";

import { isPhoneComplete } from "@/components/fields/phoneText";
import { recordOf } from "@/core/api/answers";
import { type CountryCode, DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { isNo } from "@/core/api/refusals";
import UserApi from "@/core/api/UserApi";
import { firstMessage } from "@/core/utils/ErrorUtils";

interface Phone {
  /** National, without the leading 0. */
  phone: string;
  country: CountryCode;
}

interface Tested extends Phone {
  name?: string;
  invalidMsg?: string;
  /** The server has said nothing about the number. */
  failure?: unknown;
}

const isSame = (one: Phone, other?: Phone) =>
  one.phone === other?.phone && one.country.code === other.country.code;

/** The friend who gets the card. Only a number that the server knows, and that is still there, counts. */
export function useReceiver() {
  const [receiver, setReceiver] = useState<Phone>({ phone: "", country: DefaulPhoneCode });
  /** A picked contact changes country and number, and is tested, before anything is drawn again. */
  const held = useRef(receiver);
  const [tested, setTested] = useState<Tested>();
  const [isTesting, setIsTesting] = useState(false);
  const result = isSame(receiver, tested) ? tested : undefined;
  const isComplete = isPhoneComplete(receiver.country.code, receiver.phone);

  function change(next: Partial<Phone>) {
    held.current = { ...held.current, ...next };
    setReceiver(held.current);
  }

  async function test() {
    const asked = held.current;
    const { phone, country } = asked;
    const isSettled = isSame(asked, tested) && !tested?.failure && tested?.invalidMsg === undefined;
    if (isSettled || !isPhoneComplete(country.code, phone)) return;
    setIsTesting(true);
    const answer = await UserApi.checkPhoneNumber({
      phoneNumber: phone,
      countryCode: String(country.code),
    })
      .then(({ data }) => ({ name: recordOf<{ name?: string }>(data).name }))
      .catch((failure) =>
        isNo(failure) ? { invalidMsg: firstMessage(failure) ?? "" } : { failure },
      );
    if (isSame(asked, held.current)) setTested({ ...asked, ...answer });
    setIsTesting(false);
  }

  return {
    receiver,
    change,
    test,
    isTesting,
    isComplete,
    name: result?.name,
    invalidMsg: result?.invalidMsg,
    failure: result?.failure,
    isKnown: !!result && !result.failure && result.invalidMsg === undefined,
  };
}
