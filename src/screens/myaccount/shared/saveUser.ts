import type { Profile } from "@/core/api/ProfileApi";
import { queryClient } from "@/core/queryClient";
import { AppStore, dispatch } from "@/core/store";
import type { UserInfo } from "@/core/store/user";
import { isStillHere } from "@/core/user/isStillHere";
import { updateUserInfo } from "@/core/user/UserActions";
import type { Id } from "@/core/utils/sameId";

export const profileKey = ["GetUserProfile"];

/**
 * What has changed about the person, at once and everywhere: in the store, on the device, in the cache.
 * The server's whole record follows.
 * @param userId Whose change it is. It ends here if somebody else has signed in meanwhile.
 */
export function saveUser(userId: Id | undefined, changes: Partial<UserInfo>) {
  const user = AppStore.getState().user.info;
  if (!user || !isStillHere(userId)) return;
  // A record that is still on its way is older.
  void queryClient.cancelQueries({ queryKey: profileKey });
  dispatch(updateUserInfo({ ...user, ...changes }));
  queryClient.setQueryData<Profile>(profileKey, (profile) => profile && { ...profile, ...changes });
  void queryClient.invalidateQueries({ queryKey: profileKey });
}
