import { useQuery } from "@tanstack/react-query";

import { ProfileApi } from "@/core/api/ProfileApi";
import { AppStore, dispatch } from "@/core/store";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { updateUserInfo } from "@/core/user/UserActions";

import { profileKey } from "./saveUser";

/** The person's record as the server has it now, which the rest of the app then goes by. */
export function useQueryUserProfile() {
  const { data, ...query } = useQuery({
    queryKey: profileKey,
    async queryFn({ signal }) {
      const userId = currentUserId();
      const profile = await ProfileApi.getMyProfile(signal);
      // A save that began meanwhile has cancelled the question: its answer is older.
      if (!signal.aborted && isStillHere(userId))
        dispatch(updateUserInfo({ ...AppStore.getState().user.info, ...profile }));
      return profile;
    },
  });
  return { myProfile: data, ...query };
}
