import { isAxiosError } from "axios";
import { useEffect } from "react";
import { View } from "react-native";

import ApiClient from "@/core/api/ApiClient";
import { translate } from "@/core/i18n/I18n";
import { AppStore, dispatch, useTypedSelector } from "@/core/store";
import { alert } from "@/platform/alert";

import { logout } from "./AuthActions";

async function askToSignIn() {
  const message = await translate("msg_session_timeout");
  const onPress = () => {
    if (!AppStore.getState().application.loading) void dispatch(logout());
  };
  alert("", message, [{ text: await translate("ok"), onPress }]);
}

/** Tells the person when the server no longer knows their sign-in, and signs out. */
export function HomeSessionTimeoutListener() {
  const user = useTypedSelector(({ user: { info } }) => info);

  useEffect(() => {
    if (!user) return;
    const { response } = ApiClient.interceptors;
    // Requests tend to fail together.
    let hasAsked = false;
    const observer = response.use(undefined, (error) => {
      if (isAxiosError(error) && error.response?.status === 401 && !hasAsked) {
        hasAsked = true;
        askToSignIn().catch(console.warn);
      }
      return Promise.reject(error);
    });
    return () => response.eject(observer);
  }, [user]);

  return <View />;
}
