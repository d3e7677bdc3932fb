/*
 * Runs the dispatcher hook against a test backend and checks what reaches the store and when the
 * deeplink is opened.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { Linking } from "react-native";

import { Providers } from "@/navigation/Providers";

import gates from "../../../backend/home/gates";
import { withBackend } from "../../../jest/withBackend";
import { APP_LOCALE_CHANGED } from "../store/application";
import { AppStore, dispatch } from "../store/index";
import { useSunsettingStateDispatcher } from "./useSunsettingStateDispatcher";

const platform = withBackend();

test("each answer is kept, and a hard one opens the partner's app once", async () => {
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
  const { user_redirect } = platform.backend.state(gates);
  const title = () => AppStore.getState().sunsetting.data?.title;
  const start = () => renderHook(useSunsettingStateDispatcher, { wrapper: Providers });
  dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });

  Object.assign(user_redirect, { enable: true, title: "Come along", deeplink: "trelis://a" });
  const first = start();
  await waitFor(() => expect(title()).toBe("Come along"));
  expect(openURL).not.toHaveBeenCalled();

  // The enable flag and the deeplink stay from the first assignment; only the type and title
  // change.
  Object.assign(user_redirect, { type: "hard", title: "Goodbye" });
  first.unmount();
  start();
  await act(async () => {});
  // The user id and locale are the same as before, so the remounted hook gets the cached answer,
  // not the changed one.
  expect(title()).toBe("Come along");

  // Signing in changes the user id in the query key, which makes the hook fetch anew.
  await act(() => platform.signIn());
  await waitFor(() => expect(title()).toBe("Goodbye"));
  expect(openURL.mock.calls).toEqual([["trelis://a"]]);
});
