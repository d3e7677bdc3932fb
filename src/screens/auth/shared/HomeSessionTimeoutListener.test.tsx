/*
 * Tests how an ended sign-in and a deliberate logout leave the app, with the real store and API
 * client against a test backend. The alert is mocked, so a message stays open until the test calls
 * its button's handler itself. The first test relies on its order: a foreign 401, the real
 * refusals, the button, then another person's sign-in.
 */
import { act, render, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";
import { Provider } from "react-redux";

import ApiClient, { getAuthorizationHeader } from "@/core/api/ApiClient";
import CredentialStore from "@/core/api/CredentialStore";
import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED, setLoadingState } from "@/core/store/application";
import { USER_INFO } from "@/core/store/user";

import { withBackend } from "../../../../jest/withBackend";
import { HomeSessionTimeoutListener } from "./HomeSessionTimeoutListener";
import { useLogout } from "./useLogout";

const platform = withBackend();

const alert = jest.spyOn(Alert, "alert").mockImplementation();
beforeEach(() => void alert.mockClear());

async function ask() {
  const headers = await getAuthorizationHeader();
  return ApiClient.get("/api/v1/customer/service/list", { headers });
}

test("requests that fail together for an ended sign-in raise one alert, which signs out", async () => {
  const { accounts } = platform.backend;
  const [sophea, dara] = accounts.all;
  await platform.signIn(sophea);
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "en" });
  // The listener signs out only while the application isn't loading, so the last step of this test
  // needs this.
  AppStore.dispatch(setLoadingState(false));
  render(
    <Provider store={AppStore}>
      <HomeSessionTimeoutListener />
    </Provider>,
  );
  // A proxy on the way says so with a page of its own.
  const body = "<html>Sign in to the network</html>";
  // A 401 alone must not end the sign-in: this body isn't the platform's own answer, and no alert
  // may follow.
  platform.backend.inject("GET /customer/service/list", { status: 401, body });
  await expect(ask()).rejects.toMatchObject({ response: { status: 401 } });
  expect(alert).not.toHaveBeenCalled();

  accounts.signOutAll(sophea!);
  // These headers keep the first account's token. The late request sends them after the second
  // account has signed in, as a slow request of the former person would.
  const headers = await getAuthorizationHeader();
  const late = () => ApiClient.get("/api/v1/customer/service/list", { headers });
  await expect(Promise.all([ask(), ask()])).rejects.toMatchObject({ status: 401 });
  // A changed profile doesn't ask again.
  act(() => void AppStore.dispatch({ type: USER_INFO, payload: { ...sophea!.user } }));
  await expect(ask()).rejects.toMatchObject({ status: 401 });
  expect(alert).toHaveBeenCalledTimes(1);

  const [title, message, buttons] = alert.mock.lastCall!;
  expect([title, message]).toEqual(["", "Your current session has expired. Please login again."]);
  // Pressing the button ends the wait for the message, and only then does the listener sign out.
  await act(async () => buttons?.[0]?.onPress?.());
  await waitFor(() => expect(AppStore.getState().user.info).toBeUndefined());

  // The next person has nothing to do with the former one's requests.
  await act(async () => platform.signIn(dara));
  await expect(late()).rejects.toMatchObject({ status: 401 });
  expect(alert).toHaveBeenCalledTimes(1);
});

test.each([
  [undefined, ["POST /auth/logout"]],
  [{ localOnly: true }, []],
])("a logout with %j", async (options, requests) => {
  await platform.signIn();
  // The token is read now because the logout removes it, and the last line compares it with what
  // the server received.
  const { access_token } = (await CredentialStore.readUser()).data;
  await useLogout().handleLogout(options);

  expect(AppStore.getState()).toMatchObject({ user: {}, application: { loading: true } });
  await expect(CredentialStore.readUser()).rejects.toThrow("signed in");
  await waitFor(() =>
    expect(platform.backend.received.map(({ route }) => route)).toEqual(requests),
  );
  for (const { token } of platform.backend.received) expect(token).toBe(access_token);
});
