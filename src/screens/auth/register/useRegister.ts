/*
 * Opens an account from the typed fields and the phone proof, then signs the person in with the
 * server's answer. Location and push permission are requested as soon as the hook mounts, not when
 * the form is sent. A submission has two ways to succeed, registering or finding the account by a
 * sign-in, and both end in the same step that saves the sign-in and reports it.
 */
import { useEffect, useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import AuthApi, { type Registration } from "@/core/api/AuthApi";
import type { AuthResponse } from "@/core/api/SignIn";
import { useSubmit } from "@/core/hooks/useSubmit";
import { dispatch } from "@/core/store/index";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import { push } from "@/platform/push";

import { readDeviceFields } from "../parts/deviceFields";
import { invitation } from "../parts/invitation";
import { reportUser } from "../parts/reportUser";
import { saveAuthentication } from "../shared/AuthActions";

type Person = Omit<Registration, "latitude" | "longitude" | "device_name" | "device_uuid">;

/** Opens an account, after which the signed-in screens show. */
export function useRegister() {
  const { submit, ...status } = useSubmit();
  const [location, setLocation] = useState<Coordinate>();

  useEffect(() => {
    // Without a location the state stays undefined, and the registration goes out with undefined
    // coordinates instead of failing.
    getCurrentLocation().then(setLocation, () => {});
    push
      .hasPermission()
      .then((isGiven) => isGiven || push.requestPermission())
      .catch(() => {});
  }, []);

  /** @param proof Shows that the phone number is this person's. */
  const register = (person: Person, proof: string) => {
    async function enter(answer: AuthResponse) {
      // Saving comes first: if it rejects, nothing is reported or counted as a sign-up.
      await dispatch(saveAuthentication(person.phone, answer));
      reportUser(answer.data);
      Analytics.logSignUp("zorvik");
      return true;
    }

    async function open() {
      const { latitude, longitude } = location ?? {};
      // A typed code wins, and the invitation is looked up only when that field is empty.
      const referralCode = person.referralCode || (await invitation.find());
      const device = await readDeviceFields();
      const registration = { ...person, referralCode, latitude, longitude, ...device };
      return enter(await AuthApi.register(registration, proof));
    }

    /** After a lost answer: if the new phone and password sign in, the account was made. */
    async function find() {
      const country_code = Number(person.phoneCode.replace("+", ""));
      // With "+855" and "12345678", the username is "85512345678" and country_code the number 855.
      const account = { username: `${country_code}${person.phone}`, country_code };
      const device = { device_type: "android", device_token: "", ...(await readDeviceFields()) };
      return enter(await AuthApi.login({ ...account, password: person.password, ...device }));
    }

    return submit(open, { find });
  };

  return { register, ...status };
}
