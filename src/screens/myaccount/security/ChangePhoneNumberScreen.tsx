/*
 * Changes the account's phone number in two requests with a code screen between them. `check` asks
 * whether the number is free and opens the code screen, whose success callback runs `save`, and
 * that stores the number and goes back. Both requests hand `find` to `submit`, which looks in the
 * server's profile for the number in case an earlier attempt did succeed. The strings "free" and
 * "changed" tell `check` which way its request ended.
 */
import { useState } from "react";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { isPhoneComplete, splitPhone } from "@/components/fields/phoneText";
import { FormPage } from "@/components/layout/FormPage";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import AuthApi from "@/core/api/AuthApi";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { ProfileApi } from "@/core/api/ProfileApi";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";

import { dialingCodeOf } from "../shared/dialingCodeOf";
import { saveUser } from "../shared/saveUser";
import { saveProfile } from "../shared/useMutateUserProfile";

/** Replaces the account's number by one that is free and that a code has proved. */
export default function ChangePhoneNumberScreen({
  navigation,
  route: { params },
}: ScreenProps<"ChangePhoneNumberScreen">) {
  const screen = useOwnScreen();
  const user = useUserInfo();
  const { submit, ...status } = useSubmit();
  // Taken once, at the first render. Saving updates the stored user, and a value derived anew
  // would shift what `isNew` compares with. For country code "+855" and phone "12345678", the text
  // that is split is "85512345678".
  const [current] = useState(() => splitPhone(`${dialingCodeOf(user)}${user?.phone ?? ""}`));
  const [phone, setPhone] = useState(current?.phone ?? "");
  const [code, setCode] = useState(current?.country.code ?? DefaulPhoneCode.code);

  // If the old number couldn't be split, `phone` is a string and `current?.phone` is undefined, so
  // the first comparison is already true and `current.country` isn't read.
  const isNew = phone !== current?.phone || code !== current.country.code;
  // The requests and the code screen take text, while comparisons use `code` as the country
  // carries it.
  const countryCode = String(code);

  // Goes to the screen that asked for the number, or to the home screen. The result differs from
  // "free", so `check` doesn't open the code screen after `find` has left.
  function leave() {
    screen.returnTo(params?.returnTo ?? "HomeScreen");
    return "changed" as const;
  }

  /** A number that is taken may be the person's own by now. */
  async function find() {
    const profile = await ProfileApi.getMyProfile();
    const number = splitPhone(`${dialingCodeOf(profile)}${profile.phone ?? ""}`);
    // Undefined means that the change has not been found. A profile without a readable number ends
    // here too, before `number.country` is read.
    if (number?.phone !== phone || number.country.code !== code) return undefined;
    // The server already has the number, so only the local record must catch up and no second
    // update is sent.
    saveUser(user?.id, profile);
    return leave();
  }

  const save = () =>
    submit(
      async () => {
        await saveProfile({ phone, code: countryCode });
        return leave();
      },
      { find },
    );

  async function check() {
    const outcome = await submit(
      async () => {
        // The result isn't read: only a rejected call keeps the number from counting as free.
        await AuthApi.isAvailablePhone({ number: phone, countryCode });
        return "free" as const;
      },
      { find },
    );
    // A failed submit gives no "free", and "changed" means that the work is done. The code screen
    // is opened only if this screen gets back on top.
    if (outcome !== "free" || !(await screen.untilOnTop())) return;
    navigation.navigate("ConfirmPhoneOTPScreen", {
      email: "",
      phone,
      countryCode,
      screen: "change_phone",
      type: "change_phone",
      // Runs the `save` of the render that opened the code screen, so the number stored is the one
      // passed along for proof.
      successCallback: () => void save(),
    });
  }

  return (
    <FormPage className="flex-1 bg-background" contentContainerClassName="gap-5 p-4">
      <FormField label="Phone">
        <PhoneInputWithCountryCode
          defaultPhoneCode={current?.country ?? DefaulPhoneCode}
          phoneValue={current?.phone}
          onChangeText={setPhone}
          onSelectCountryCode={(country) => setCode(country.code)}
          keyboardType="phone-pad"
          returnKeyType="done"
        />
      </FormField>
      <Button
        title="update"
        tone="brand"
        labelClassName="uppercase"
        disabled={!isNew || !isPhoneComplete(code, phone)}
        onPress={() => void check()}
      />
      <SubmitStatus {...status} position="BOTTOM" duration={2000} />
    </FormPage>
  );
}
