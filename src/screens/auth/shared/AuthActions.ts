import AsyncStorage from "@react-native-async-storage/async-storage";

import CredentialStore from "@/core/api/CredentialStore";
import type { AuthResponse } from "@/core/api/SignIn";
import { leaveDeviceToken, replaceDeviceToken } from "@/core/push/deviceToken";
import type { AppDispatch } from "@/core/store";
import { USER_INFO, USER_LOGOUT, type UserInfo } from "@/core/store/user";
import { forgetLoaded, forgetStored } from "@/core/user/forgetPerson";
import { saveUserInfo } from "@/core/user/UserActions";
import { JSONParse } from "@/core/utils/CoreUtils";
import { type Id, sameId } from "@/core/utils/sameId";
import { links } from "@/platform/links";

/** Whether somebody else's sign-in ran out here, who has never signed out. */
async function followsAnother(userId: Id) {
  const former = JSONParse(await AsyncStorage.getItem("userInfo"), null) as UserInfo | null;
  return !!former && !sameId(former.id, userId);
}

/**
 * Signs in, after which the navigator shows the signed-in screens.
 * @param username Names the credentials on the device.
 */
export const saveAuthentication =
  (username: string | null | undefined, answer: AuthResponse) => async (dispatch: AppDispatch) => {
    const { data, access_token, expires_in, pubkey, subkey } = answer;
    // A sign-in that ran out leaves them behind, and the next person may be another.
    const isOther = await followsAnother(data.id).catch(() => false);
    await forgetStored().catch(console.warn);
    try {
      await CredentialStore.saveUser(username ?? "", { access_token, expires_in });
    } catch (error) {
      // The credentials are also in memory: the person stays signed in until the app closes.
      console.warn("The sign-in could not be stored", error);
    }
    forgetLoaded();
    dispatch({ type: USER_INFO, payload: data, pubnub: { pubkey, subkey } });
    saveUserInfo(data);
    if (isOther) replaceDeviceToken().catch(console.warn);
  };

/** Signs out, unless the device refuses to forget the sign-in. */
export const logout = () => async (dispatch: AppDispatch) => {
  try {
    await CredentialStore.clearUser();
    await forgetStored();
  } catch (error) {
    console.warn("The sign-in could not be removed", error);
    return;
  }
  leaveDeviceToken();
  links.forgetOpening();
  dispatch({ type: USER_LOGOUT });
  forgetLoaded();
};
