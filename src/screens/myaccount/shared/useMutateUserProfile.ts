import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";

import type { UserInfo } from "@/core/store/user";
import { currentUserId } from "@/core/user/isStillHere";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { type Profile, ProfileApi, type ProfileChange } from "./ProfileApi";
import { profileKey, saveUser } from "./saveUser";

/** The name and the contacts as the answer has them, and what else was sent; nothing that is missing. */
function changesOf({ phoneCode, ...record }: Profile, sent: ProfileChange): Partial<UserInfo> {
  const { first_name, last_name, email, phone, whatsapp, telegram } = record;
  const { job, gender, country_id, birth_date } = sent;
  const phone_display = phoneCode && phone ? `${phoneCode} ${phone}` : undefined;
  const contacts = { first_name, last_name, email, phone, phone_display, whatsapp, telegram };
  return Object.fromEntries(
    Object.entries({ ...contacts, job, gender, country_id, birth_date }).filter(
      ([, value]) => value !== undefined,
    ),
  );
}

export function useMutateUserProfile() {
  const cache = useQueryClient();
  const [errorMessage, setErrorMsg] = useState<string | null>(null);

  const { mutateAsync, isPending, isSuccess } = useMutation({
    mutationKey: ["updateUserProfile"],
    async mutationFn(change: ProfileChange) {
      const userId = currentUserId();
      await cache.cancelQueries({ queryKey: profileKey });
      const answer = await ProfileApi.updateProfile(change);
      saveUser(userId, changesOf(answer.data, change));
      return answer;
    },
    onError: (failure) => setErrorMsg(firstMessage(failure) ?? null),
    onSettled: () => cache.invalidateQueries({ queryKey: profileKey }),
  });

  return { mutateAsync, loadingMutate: isPending, isSuccess, errorMessage, setErrorMsg };
}
