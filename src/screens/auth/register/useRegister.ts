import { useEffect, useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import AuthApi, { type Registration } from "@/core/api/AuthApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { dispatch } from "@/core/store/index";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import { push } from "@/platform/push";

import { readDeviceFields } from "../parts/deviceFields";
import { reportUser } from "../parts/reportUser";
import { saveAuthentication } from "../shared/AuthActions";

type Person = Omit<Registration, "latitude" | "longitude" | "device_name" | "device_uuid">;

/** Opens an account, after which the signed-in screens show. */
export function useRegister() {
  const { submit, ...status } = useSubmit();
  const [location, setLocation] = useState<Coordinate>();

  useEffect(() => {
    getCurrentLocation().then(setLocation, () => {});
    push
      .hasPermission()
      .then((isGiven) => isGiven || push.requestPermission())
      .catch(() => {});
  }, []);

  /** @param proof Shows that the phone number is this person's. */
  const register = (person: Person, proof: string) =>
    submit(async () => {
      const answer = await AuthApi.register(
        {
          ...person,
          latitude: location?.latitude,
          longitude: location?.longitude,
          ...(await readDeviceFields()),
        },
        proof,
      );
      await dispatch(saveAuthentication(person.phone, answer));
      reportUser(answer.data);
      Analytics.logSignUp("zorvik");
    });

  return { register, ...status };
}
