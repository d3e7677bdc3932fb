import { formatInternationalPhoneNumber } from "@/components/fields/phoneText";
import { type Profile, ProfileApi, type ProfileChange } from "@/core/api/ProfileApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { queryClient } from "@/core/queryClient";
import type { UserInfo } from "@/core/store/user";
import { currentUserId } from "@/core/user/isStillHere";

import { profileKey, saveUser } from "./saveUser";

/** The name and the contacts as the answer has them, and what else was sent; nothing that is missing. */
function changesOf({ phoneCode, ...record }: Profile, sent: ProfileChange): Partial<UserInfo> {
  const { first_name, last_name, email, phone, whatsapp, telegram } = record;
  const { job, gender, country_id, birth_date } = sent;
  const phone_display = phoneCode && phone ? `${phoneCode} ${phone}` : undefined;
  const contacts = { first_name, last_name, email, phone, phone_display, whatsapp, telegram };
  const number = sent.phone && {
    phone: sent.phone,
    country_code: `+${sent.code}`,
    phone_display: formatInternationalPhoneNumber(`+${sent.code}${sent.phone}`),
  };
  return Object.fromEntries(
    Object.entries({ ...contacts, job, gender, country_id, birth_date, ...number }).filter(
      ([, value]) => value !== undefined,
    ),
  );
}

/** Saves what the person has changed of their profile, at the server and here. */
export async function saveProfile(change: ProfileChange) {
  const userId = currentUserId();
  try {
    const answer = await ProfileApi.updateProfile(change);
    saveUser(userId, changesOf(answer.data, change));
    return answer;
  } catch (failure) {
    // Without an answer, it may have been saved all the same.
    void queryClient.invalidateQueries({ queryKey: profileKey });
    throw failure;
  }
}

/** The same for a form. Resolves with nothing when it failed. */
export function useMutateUserProfile() {
  const { submit, ...status } = useSubmit();
  return { mutateAsync: (change: ProfileChange) => submit(() => saveProfile(change)), ...status };
}
