import AsyncStorage from "@react-native-async-storage/async-storage";
import { useEffect } from "react";

import { Spinner } from "@/components/layout/tinted";
import { getAccessToken } from "@/core/api/ApiClient";
import { dispatch, useTypedSelector } from "@/core/store";
import { setLoadingState } from "@/core/store/application";
import { USER_INFO, type UserInfo } from "@/core/store/user";
import { hideSplash } from "@/platform/splash";

/** Who was signed in when the app closed. Rejects for a guest, and for a sign-in that has ended. */
async function checkLoginStatus() {
  await getAccessToken();
  const user = JSON.parse((await AsyncStorage.getItem("userInfo")) ?? "null") as UserInfo | null;
  if (!user) throw new Error("Nobody is signed in");
  return user;
}

const leave = () => dispatch(setLoadingState(false));

/** Decides between the guest's and the signed-in person's screens. */
export default function StartScreen() {
  const userId = useTypedSelector(({ user }) => user.info?.id);

  useEffect(() => {
    if (userId) leave();
  }, [userId]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    checkLoginStatus().then((user) => {
      // For a record without an id.
      timer = setTimeout(leave, 700);
      dispatch({ type: USER_INFO, payload: user, pubnub: {} });
    }, leave);
    return () => {
      clearTimeout(timer);
      hideSplash();
    };
  }, []);

  return <Spinner className="flex-1 text-foreground" />;
}
