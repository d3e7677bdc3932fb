/*
 * Checks what survives between two runs of the app: who is signed in at the start, what a sign-in
 * stores and what a sign-out removes. signInEarlier writes credentials and a user record as an
 * earlier run would have, then start empties the store, renders StartScreen and returns the user
 * it ended up with. The later tests dispatch saveAuthentication and logout directly and compare
 * the store, the storage and the query cache. Storage is shared by the tests, so it is cleared
 * after each one.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, waitFor } from "@testing-library/react-native";
import { dismissAllNotificationsAsync } from "expo-notifications";
import { Linking } from "react-native";

import CredentialStore from "@/core/api/CredentialStore";
import { StorageKeys } from "@/core/AppConstants";
import { queryClient } from "@/core/queryClient";
import { AppStore, dispatch } from "@/core/store";
import { setChatFromNotification, setLoadingState } from "@/core/store/application";
import { USER_LOGOUT } from "@/core/store/user";
import { JSONParse } from "@/core/utils/CoreUtils";
import { links } from "@/platform/links";
import { secureStorage } from "@/platform/secureStorage";

import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import { logout, saveAuthentication } from "./shared/AuthActions";
import StartScreen from "./StartScreen";

// Jest lifts this call above the imports, so the code under test gets the fake as well.
jest.mock("expo-notifications", () => ({ dismissAllNotificationsAsync: jest.fn(async () => {}) }));
const platform = withBackend();

// A userInfo record left behind would turn the guest of a later test into a signed-in person.
afterEach(() => AsyncStorage.clear());

/**
 * Lifetimes are counted in days, so 25 * hours is 25/24, a little over one day, and a bare 30 is
 * thirty days.
 */
const hours = 1 / 24;

/** What a sign-in left on the device, before the app was closed. */
async function signInEarlier(
  lifetime: number,
  user: object | null = { id: 1, first_name: "Sophea" },
) {
  const grant = platform.backend.accounts.signIn(undefined, {}, lifetime);
  await CredentialStore.saveUser("sophea", grant);
  // With null there are credentials but no record of whom they belong to, which StartScreen treats
  // as a guest.
  if (user) await AsyncStorage.setItem("userInfo", JSON.stringify(user));
  return grant.access_token;
}

async function start() {
  // Empties the user in memory but not the saved credentials, so whatever start returns was read
  // back from the device.
  dispatch({ type: USER_LOGOUT });
  renderScreen("StartScreen", StartScreen, undefined);
  // StartScreen turns loading off for a guest as well as for a signed-in person, so this wait
  // covers both outcomes.
  await waitFor(() => expect(AppStore.getState().application.loading).toBe(false));
  return AppStore.getState().user;
}

const refreshes = () =>
  platform.backend.received.filter(({ route }) => route === "POST /auth/refresh");

test("whoever was signed in still is, with the same token while it is good for a day", async () => {
  // One hour more than the day that a token must still be good for, so no refresh is expected.
  const token = await signInEarlier(25 * hours);
  expect(await start()).toMatchObject({ info: { first_name: "Sophea" }, pubnub: {} });
  expect((await CredentialStore.readUser()).data.access_token).toBe(token);
  expect(refreshes()).toEqual([]);
});

test("a token that is about to expire, or has, is renewed once", async () => {
  const token = await signInEarlier(23 * hours);
  // By the backend's clock the 23-hour token ran out one hour ago, and it must still be accepted
  // for a refresh.
  platform.backend.clock.advance(24 * 3_600_000);
  expect((await start()).info?.id).toBe(1);
  expect(refreshes()).toMatchObject([{ token }]);
  const { username, data } = await CredentialStore.readUser();
  expect(username).toBe("sophea");
  // Looks the stored token up in the backend, which shows that the renewed one was saved and
  // belongs to the same account.
  expect(platform.backend.accounts.find(data.access_token)?.id).toBe(1);
});

test("a refused token opens the app for guests, and the next start tries again", async () => {
  const token = await signInEarlier(1 * hours);
  // Answers a single refresh. The second start below gets through to the real route and signs the
  // person in.
  platform.backend.inject("POST /auth/refresh", { status: 401 });
  expect((await start()).info).toBeUndefined();
  // A refusal must leave the credentials where they are, or the next start would have nothing to
  // try again with.
  expect((await CredentialStore.readUser()).data.access_token).toBe(token);
  expect((await start()).info?.id).toBe(1);
});

test.each([
  ["no user record", null],
  ["an empty user record", ""],
])("credentials with %s open the app for guests", async (_, user) => {
  // Thirty days keep the token out of it: the credentials alone would pass, and the user record
  // decides.
  await signInEarlier(30, user as object | null);
  expect((await start()).info).toBeFalsy();
});

test("a sign-in is kept, and a sign-out leaves nothing of it to the next person", async () => {
  const { accounts } = platform.backend;
  const { user: data } = accounts.all[0]!;
  const answer = { data, ...accounts.signIn(), pubkey: "p", subkey: "s" };
  // Left by somebody whose sign-in ran out.
  const forget = jest.spyOn(secureStorage, "remove");
  // A chat that was waiting for the previous person mustn't open for the one who signs in now.
  dispatch(setChatFromNotification({ channel: "theirs" }));
  await dispatch(saveAuthentication("85512345678", answer));
  expect(forget).toHaveBeenCalledWith(StorageKeys.PAYMENT_WITH_BIOMETRY);
  expect(AppStore.getState().application.chatMessage).toBeNull();
  expect(AppStore.getState().user).toMatchObject({
    info: data,
    pubnub: { pubkey: "p", subkey: "s" },
  });
  expect(JSONParse(await AsyncStorage.getItem("userInfo"))).toEqual(data);
  expect((await CredentialStore.readUser()).username).toBe("85512345678");

  // Cached answers belong to an account too, so the sign-out has to empty the query cache along
  // with the storage.
  queryClient.setQueryData(["check-outstanding"], { data: { amount: 3 } });
  // Forgets the call made during the sign-in. Otherwise the check after the sign-out would pass
  // without the sign-out removing anything.
  forget.mockClear();
  jest.mocked(dismissAllNotificationsAsync).mockClear();
  // One key belongs to the person and one to the device: the payment choice has to go and the
  // language has to stay.
  await AsyncStorage.multiSet([
    [StorageKeys.DEFAULT_Payment, "card"],
    ["locale", "en"],
  ]);
  // The link that opened the app. After the sign-out links.getOpening must answer null, so that
  // the next person isn't taken there.
  jest.spyOn(Linking, "getInitialURL").mockResolvedValue("zorvik://promotion/noodles");
  // Set to false first, so that finding it true afterwards proves that logout changed it.
  dispatch(setLoadingState(false));
  await dispatch(logout());
  expect(AppStore.getState()).toMatchObject({ user: {}, application: { loading: true } });
  // Needed besides the match above, because an empty object in toMatchObject matches a user of any
  // content.
  expect(AppStore.getState().user.info).toBeUndefined();
  expect(queryClient.getQueryData(["check-outstanding"])).toBeUndefined();
  await waitFor(async () =>
    expect(await AsyncStorage.getAllKeys()).toEqual(["locale", "push.token"]),
  );
  expect(forget).toHaveBeenCalledWith(StorageKeys.PAYMENT_WITH_BIOMETRY);
  expect(dismissAllNotificationsAsync).toHaveBeenCalled();
  expect(await links.getOpening()).toBeNull();
  await expect(CredentialStore.readUser()).rejects.toThrow("Nobody");
});

test("a device that can't store the sign-in has it until the app closes; one that can't forget it stays signed in", async () => {
  jest.spyOn(console, "warn").mockImplementation(() => {});
  const { accounts } = platform.backend;
  const answer = { data: accounts.all[0]!.user, ...accounts.signIn() };
  // Fails once, while saving. The sign-in must reach the store all the same, so the person can go
  // on until the app closes.
  jest.spyOn(CredentialStore, "saveUser").mockRejectedValueOnce(new Error("full"));
  await dispatch(saveAuthentication("", answer));
  expect(AppStore.getState().user.info?.id).toBe(1);

  // If the credentials can't be removed, the store has to keep the user. A guest's screen would
  // otherwise hide a sign-in that comes back at the next start.
  jest.spyOn(CredentialStore, "clearUser").mockRejectedValueOnce(new Error("locked"));
  await act(async () => dispatch(logout()));
  expect(AppStore.getState().user.info?.id).toBe(1);
});
