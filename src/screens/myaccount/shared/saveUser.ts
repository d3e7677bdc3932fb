import { queryClient } from "@/core/queryClient";
import { AppStore, dispatch } from "@/core/store";
import type { UserInfo } from "@/core/store/user";
import { updateUserInfo } from "@/core/user/UserActions";

import type { Profile } from "./ProfileApi";

export const profileKey = ["GetUserProfile"];

/** What has changed about the person, at once and everywhere: in the store, on the device, in the cache. */
export function saveUser(changes: Partial<UserInfo>) {
  const user = AppStore.getState().user.info;
  if (!user) return;
  dispatch(updateUserInfo({ ...user, ...changes }));
  queryClient.setQueryData<Profile>(profileKey, (profile) => profile && { ...profile, ...changes });
}
