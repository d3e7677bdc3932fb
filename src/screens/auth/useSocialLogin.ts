/*
 * Runs a social login as two linked mutations: one obtains an account from the provider, and its
 * success starts the other, which sends the account to the server. The server's demand for a phone
 * number is treated as a next step and handed to onPhoneRequired, not shown as an error. The hook
 * merges both mutations into one busy flag and one error, and a new login clears what the last one
 * left.
 */
import { useMutation } from "@tanstack/react-query";
import { useState } from "react";

import AuthApi from "@/core/api/AuthApi";
import { dispatch } from "@/core/store";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { identity } from "@/platform/identity";
import type { Coordinate } from "@/platform/location";

import { readDeviceFields } from "./deviceFields";
import { reportUser } from "./reportUser";
import { saveAuthentication } from "./shared/AuthActions";
import { chooseAccount, type Provider, type SocialAccount } from "./socialAccounts";

interface Options {
  fcmToken?: string;
  location?: Coordinate;
  referral_code?: string;
  /** The account is new, and needs a phone number. */
  onPhoneRequired(account: SocialAccount): void;
}

/**
 * The server's message text is what tells this case apart, so a change in its wording, other than
 * in capitals, would turn the phone step into a plain error.
 */
const isPhoneRequired = (error: unknown) =>
  firstMessage(error)?.toLowerCase() === "phone number is required";

/** The token that the phone step goes on with stays good. */
const leaveIdentityService = () => void identity.signOut().catch(() => {});

/** Signs in with an account elsewhere, after which the signed-in screens show. */
export function useSocialLogin({ fcmToken, location, referral_code, onPhoneRequired }: Options) {
  /** Google's dialog may not open above one of ours. */
  const [isDialogOpen, setIsDialogOpen] = useState(false);

  const server = useMutation({
    async mutationFn({ firebaseToken, profile }: SocialAccount) {
      // The profile is spread last, so its fields win over a device field of the same name.
      const { data: answer } = await AuthApi.loginWithSocail({
        firebaseToken,
        fcmToken,
        referral_code,
        latitude: location?.latitude,
        longitude: location?.longitude,
        ...(await readDeviceFields()),
        ...profile,
      });
      await dispatch(saveAuthentication(answer.data.fullname, answer));
      reportUser(answer.data);
    },
    onError(failure, account) {
      if (isPhoneRequired(failure)) onPhoneRequired(account);
    },
    onSettled: leaveIdentityService,
  });

  const provider = useMutation({
    mutationFn: (name: Provider) => chooseAccount(name, () => setIsDialogOpen(false)),
    onMutate: (name) => setIsDialogOpen(name === "google"),
    // Runs while the provider mutation still counts as pending, so isPending has no gap between
    // the two steps. An empty account means the person gave up, and nothing is sent.
    onSuccess: (account) => account && server.mutate(account),
    onError() {
      // A dialog that fails never reaches onChosen, so the flag must be lowered here or busy would
      // stay hidden during the next steps.
      setIsDialogOpen(false);
      leaveIdentityService();
    },
  });

  const isPending = provider.isPending || server.isPending;
  const error = provider.error ?? server.error;

  const clearError = () => {
    provider.reset();
    server.reset();
  };
  const login = (name: Provider) => () => {
    // A second press during either step is ignored, so two logins can't overlap.
    if (isPending) return;
    clearError();
    provider.mutate(name);
  };

  return {
    busy: isPending && !isDialogOpen,
    error: error && !isPhoneRequired(error) ? firstMessage(error) : undefined,
    clearError,
    loginWithFacebook: login("facebook"),
    loginWithGmail: login("google"),
    loginWithAppleId: login("apple"),
  };
}
