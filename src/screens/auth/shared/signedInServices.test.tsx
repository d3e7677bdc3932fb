/*
 * Tests the session alert and the logout through the real store and API client, with a test
 * backend answering. Requests are sent in pairs to imitate a screen whose calls fail at the same
 * moment. The mocked alert never closes by itself, so the sign-out waits until the test presses
 * the button.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, render, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";
import { Provider } from "react-redux";

import ApiClient, { getAuthorizationHeader } from "@/core/api/ApiClient";
import CredentialStore from "@/core/api/CredentialStore";
import { AppStore } from "@/core/store";
import { setLoadingState } from "@/core/store/application";
import { USER_INFO } from "@/core/store/user";

import { withBackend } from "../../../../jest/withBackend";
import { HomeSessionTimeoutListener } from "./HomeSessionTimeoutListener";
import { useLogout } from "./useLogout";

const platform = withBackend();

const alert = jest.spyOn(Alert, "alert").mockImplementation();
beforeEach(() => {
  alert.mockClear();
  // The alert's text is compared in English further down. Returning the promise makes Jest wait
  // until the locale is stored.
  return AsyncStorage.setItem("locale", "en");
});

async function ask() {
  const headers = await getAuthorizationHeader();
  return ApiClient.get("/api/v1/customer/service/list", { headers });
}

test("requests that fail together for an ended sign-in raise one alert, which signs out", async () => {
  const user = await platform.signIn();
  AppStore.dispatch(setLoadingState(false));
  render(
    <Provider store={AppStore}>
      <HomeSessionTimeoutListener />
    </Provider>,
  );
  // The expectation settles with the first of the two refusals, so the alert is awaited
  // separately.
  const askTwice = () => expect(Promise.all([ask(), ask()])).rejects.toMatchObject({ status: 401 });
  platform.backend.accounts.signOutAll(platform.backend.accounts.all[0]!);
  await askTwice();
  // This pair fails while the first message is still open, and must not raise a second one.
  await askTwice();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));

  // A changed profile makes it watchful again.
  act(() => void AppStore.dispatch({ type: USER_INFO, payload: { ...user } }));
  await askTwice();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));

  const [title, message, buttons] = alert.mock.lastCall!;
  expect([title, message]).toEqual(["", "Your current session has expired. Please login again."]);
  await act(async () => buttons?.[0]?.onPress?.());
  await waitFor(() => expect(AppStore.getState().user.info).toBeUndefined());
});

// Each row pairs the logout's options with the requests the server should see: with localOnly the
// server has ended the sign-in already, so none is sent.
test.each([
  [undefined, ["POST /auth/logout"]],
  [{ localOnly: true }, []],
])("a logout with %j", async (options, requests) => {
  await platform.signIn();
  const { access_token } = (await CredentialStore.readUser()).data;
  await useLogout().handleLogout(options);

  expect(AppStore.getState()).toMatchObject({ user: {}, application: { loading: true } });
  await expect(CredentialStore.readUser()).rejects.toThrow("signed in");
  // The logout doesn't wait for its request, which may arrive after the handler has finished.
  await waitFor(() =>
    expect(platform.backend.received.map(({ route }) => route)).toEqual(requests),
  );
  for (const { token } of platform.backend.received) expect(token).toBe(access_token);
});
