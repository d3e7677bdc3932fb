import { useEffect } from "react";
import { View } from "react-native";

import { inform } from "@/components/overlays/feedback";
import ApiClient from "@/core/api/ApiClient";
import CredentialStore from "@/core/api/CredentialStore";
import { isSignInRefused } from "@/core/api/signInRefusal";
import { AppStore, dispatch, useTypedSelector } from "@/core/store";

import { logout } from "./AuthActions";

/** Requests tend to fail together, and the home may be built anew meanwhile. */
let isAsking = false;

async function askToSignIn() {
  if (isAsking) return;
  isAsking = true;
  const refused = CredentialStore.currentToken();
  await inform({ text: "msg_session_timeout" });
  isAsking = false;
  // A new sign-in may have replaced the refused one while the message was open.
  const isSame = CredentialStore.currentToken() === refused;
  if (isSame && !AppStore.getState().application.loading) await dispatch(logout());
}

/** Tells the person when the server no longer knows their sign-in, and signs out. */
export function HomeSessionTimeoutListener() {
  const isSignedIn = useTypedSelector(({ user }) => !!user.info);

  useEffect(() => {
    if (!isSignedIn) return;
    const { response } = ApiClient.interceptors;
    const observer = response.use(undefined, (error) => {
      if (isSignInRefused(error)) void askToSignIn();
      return Promise.reject(error);
    });
    return () => response.eject(observer);
  }, [isSignedIn]);

  return <View />;
}
