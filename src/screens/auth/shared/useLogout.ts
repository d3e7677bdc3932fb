import AuthApi from "@/core/api/AuthApi";
import { dispatch } from "@/core/store";

import { logout } from "./AuthActions";

/** @param localOnly The server has ended the sign-in already. */
async function handleLogout({ localOnly }: { localOnly?: boolean } = {}) {
  // The request reads the token as it starts, before `logout` forgets it.
  if (localOnly !== true) AuthApi.logout().catch(() => {});
  await dispatch(logout());
}

export const useLogout = () => ({ handleLogout });
