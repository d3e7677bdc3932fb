import AsyncStorage from "@react-native-async-storage/async-storage";
import * as SplashScreen from "expo-splash-screen";
import { useEffect } from "react";

import { Spinner } from "@/components/tinted";
import CredentialStore from "@/core/api/CredentialStore";
import { dispatch } from "@/core/store";
import { setLoadingState } from "@/core/store/application";
import { USER_INFO, type UserInfo } from "@/core/store/user";

async function restoreSignIn() {
  await CredentialStore.readUser();
  const stored = await AsyncStorage.getItem("userInfo");
  if (stored) dispatch({ type: USER_INFO, payload: JSON.parse(stored) as UserInfo, pubnub: {} });
}

/** Decides between the guest's and the signed-in person's screens. */
export default function StartScreen() {
  useEffect(() => {
    restoreSignIn()
      .catch(() => {})
      .finally(() => dispatch(setLoadingState(false)));
    return SplashScreen.hide;
  }, []);

  return <Spinner className="flex-1 text-foreground" />;
}
