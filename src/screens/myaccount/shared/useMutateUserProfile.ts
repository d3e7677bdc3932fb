import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";

import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { type Profile, ProfileApi, type ProfileChange } from "./ProfileApi";
import { profileKey, saveUser } from "./saveUser";

/** What was sent beside the name and the contacts, which the answer repeats. */
const others = ({ job, gender, country_id, birth_date }: ProfileChange) =>
  Object.fromEntries(
    Object.entries({ job, gender, country_id, birth_date }).filter(
      ([, value]) => value !== undefined,
    ),
  );

const contacts = ({ phoneCode, ...record }: Profile) => ({
  first_name: record.first_name,
  last_name: record.last_name,
  email: record.email,
  phone: record.phone,
  phone_display: `${phoneCode} ${record.phone}`,
  whatsapp: record.whatsapp,
  telegram: record.telegram,
});

export function useMutateUserProfile() {
  const cache = useQueryClient();
  const [errorMessage, setErrorMsg] = useState<string | null>(null);

  const { mutateAsync, isPending, isSuccess } = useMutation({
    mutationKey: ["updateUserProfile"],
    async mutationFn(change: ProfileChange) {
      const userId = currentUserId();
      await cache.cancelQueries({ queryKey: profileKey });
      const answer = await ProfileApi.updateProfile(change);
      if (isStillHere(userId)) saveUser({ ...contacts(answer.data), ...others(change) });
      return answer;
    },
    onError: (failure) => setErrorMsg(firstMessage(failure) ?? null),
    onSettled: () => cache.invalidateQueries({ queryKey: profileKey }),
  });

  return { mutateAsync, loadingMutate: isPending, isSuccess, errorMessage, setErrorMsg };
}
