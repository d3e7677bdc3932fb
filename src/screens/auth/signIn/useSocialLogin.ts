import { useEffect, useRef, useState } from "react";

import AuthApi from "@/core/api/AuthApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { dispatch } from "@/core/store/index";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { identity } from "@/platform/identity";
import type { Coordinate } from "@/platform/location";

import { readDeviceFields } from "../parts/deviceFields";
import { invitation } from "../parts/invitation";
import { reportUser } from "../parts/reportUser";
import { saveAuthentication } from "../shared/AuthActions";
import { chooseAccount, type Provider, type SocialAccount } from "./socialAccounts";

interface Options {
  fcmToken?: string;
  location?: Coordinate;
  /** The account is new, and needs a phone number. */
  onPhoneRequired(account: SocialAccount, referral_code: string | undefined): void;
}

const isPhoneRequired = (error: unknown) =>
  firstMessage(error)?.toLowerCase() === "phone number is required";

/** Signs in with an account elsewhere, after which the signed-in screens show. */
export function useSocialLogin(options: Options) {
  const { submit, isBusy, error, clearError } = useSubmit();
  /** Google's dialog may not open above one of ours. */
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  /** The position, say, may be found while the person chooses an account. */
  const latest = useRef(options);
  useEffect(() => void (latest.current = options));

  const loginWithFirebaseToken = async (account: SocialAccount) => {
    const referral_code = await invitation.find();
    const { fcmToken, location } = latest.current;
    try {
      const answer = await AuthApi.loginWithSocail({
        firebaseToken: account.firebaseToken,
        fcmToken,
        referral_code,
        latitude: location?.latitude,
        longitude: location?.longitude,
        ...(await readDeviceFields()),
        ...account.profile,
      });
      await dispatch(saveAuthentication(answer.data.fullname, answer));
      reportUser(answer.data);
    } catch (failure) {
      if (!isPhoneRequired(failure)) throw failure;
      latest.current.onPhoneRequired(account, referral_code);
    }
  };

  const login = (provider: Provider) => () =>
    void submit(async () => {
      setIsDialogOpen(provider === "google");
      try {
        const account = await chooseAccount(provider, () => setIsDialogOpen(false));
        if (account) await loginWithFirebaseToken(account);
      } finally {
        setIsDialogOpen(false);
        // The token that the phone step goes on with stays good.
        identity.signOut().catch(() => {});
      }
    });

  return {
    busy: isBusy && !isDialogOpen,
    error,
    clearError,
    loginWithFacebook: login("facebook"),
    loginWithGmail: login("google"),
    loginWithAppleId: login("apple"),
  };
}
