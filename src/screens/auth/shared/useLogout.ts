import AuthApi from "@/core/api/AuthApi";
import { dispatch } from "@/core/store";
import { setPayWithBiometryPIN } from "@/screens/payment/shared/setPayWithBiometryPIN";

import { logout } from "./AuthActions";

const ignore = () => {};

/** @param localOnly The server has ended the sign-in already. */
async function handleLogout({ localOnly }: { localOnly?: boolean } = {}) {
  if (localOnly !== true) {
    setPayWithBiometryPIN().catch(ignore);
    // It takes the token along at once, before that is forgotten.
    AuthApi.logout().catch(ignore);
  }
  await dispatch(logout());
}

export const useLogout = () => ({ handleLogout });
