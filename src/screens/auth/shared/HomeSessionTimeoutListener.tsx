import { useEffect } from "react";
import { View } from "react-native";

import ApiClient from "@/core/api/ApiClient";
import CredentialStore from "@/core/api/CredentialStore";
import { isSignInRefused } from "@/core/api/signInRefusal";
import { translateSync } from "@/core/i18n/I18n";
import { AppStore, dispatch, useTypedSelector } from "@/core/store";
import { alert } from "@/platform/alert";

import { logout } from "./AuthActions";

/** Requests tend to fail together, and the home may be built anew meanwhile. */
let isAsking = false;

function askToSignIn() {
  if (isAsking) return;
  isAsking = true;
  const refused = CredentialStore.currentToken();
  const onPress = () => {
    isAsking = false;
    // By now, somebody may have signed in anew.
    const isSame = CredentialStore.currentToken() === refused;
    if (isSame && !AppStore.getState().application.loading) void dispatch(logout());
  };
  const ok = { text: translateSync("ok"), onPress };
  alert("", translateSync("msg_session_timeout"), [ok], { cancelable: false });
}

/** Tells the person when the server no longer knows their sign-in, and signs out. */
export function HomeSessionTimeoutListener() {
  const isSignedIn = useTypedSelector(({ user }) => !!user.info);

  useEffect(() => {
    if (!isSignedIn) return;
    const { response } = ApiClient.interceptors;
    const observer = response.use(undefined, (error) => {
      if (isSignInRefused(error)) askToSignIn();
      return Promise.reject(error);
    });
    return () => response.eject(observer);
  }, [isSignedIn]);

  return <View />;
}
