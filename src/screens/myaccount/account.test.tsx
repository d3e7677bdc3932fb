/*
 * Runs the account screens against a simulated backend, and checks what they send, what they show
 * and what stays in the store. Most tests sign in, render one screen, work it through its labels,
 * and then read the requests received or AppStore. Signing in comes before rendering, and what a
 * test changes in an account's record comes before signing in. Through inject a test decides how a
 * route answers: with an error, late, or not at all.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";
import { AppStore } from "@/core/store";
import { USER_INFO } from "@/core/store/user";

import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import BecomeDriverScreen from "./contact/BecomeDriverScreen";
import CustomerFeedbackScreen from "./feedback/CustomerFeedbackScreen";
import MyAccountScreen from "./MyAccountScreen";
import Profile from "./profile/Profile";
import ChangePasswordScreen from "./security/ChangePasswordScreen";
import ChangePhoneNumberScreen from "./security/ChangePhoneNumberScreen";
import DeactiveAccountScreen from "./security/DeactiveAccountScreen";
import { UserSessionApi } from "./security/UserSessionApi";
import UserSessionScreen from "./security/UserSessionScreen";
import { saveUser } from "./shared/saveUser";

// The factory returns an empty object, so the real contacts module is never loaded here.
jest.mock("@/platform/contacts", () => ({}));

const platform = withBackend();
/**
 * The list is filtered anew at each call, so a waitFor around it sees requests that came in
 * meanwhile.
 */
const bodies = (route: string) =>
  platform.backend.received.filter((request) => request.route === route).map(({ body }) => body);

test("a messenger number is saved with its own country, and one that isn't touched as it came", async () => {
  // The two stored numbers differ on purpose: one is local with a leading 0, the other begins with
  // its country code.
  const account = platform.backend.accounts.all[0]!;
  account.user.telegram = "070 123 456";
  account.user.whatsapp = "855 12345678";
  account.user.birth_date = "1990-03-07";
  await platform.signIn();
  renderScreen("MyProfile", Profile, undefined);

  fireEvent.changeText(await screen.findByLabelText("Job"), "Baker");
  fireEvent.changeText(screen.getByLabelText("WhatsApp"), "+66 81 234 5678");
  fireEvent.press(screen.getByRole("button", { name: "Update" }));
  await waitFor(() => expect(bodies("POST /customer/me/profile")).toHaveLength(1));
  // WhatsApp was edited, so "+66 81 234 5678" goes out as country and number, "66 812345678".
  // Telegram wasn't touched and keeps its 0 and its spaces. The birth date loses its leading
  // zeros, from 1990-03-07 to 1990-3-7.
  expect(bodies("POST /customer/me/profile")[0]).toMatchObject({
    job: "Baker",
    telegram: "070 123 456",
    whatsapp: "66 812345678",
    birth_date: "1990-3-7",
    provider: "users",
  });
  // The store follows only after the request has been received, so this has to wait as well.
  await waitFor(() => expect(AppStore.getState().user.info).toMatchObject({ job: "Baker" }));
});

test("the form waits for the whole record, so that nothing unknown is overwritten", async () => {
  const { id, first_name } = await platform.signIn();
  // Cuts the stored record down to an id and a first name, as if the rest had not been loaded.
  AppStore.dispatch({ type: USER_INFO, payload: { id, first_name }, pubnub: {} });
  // The first attempt to load the rest fails, which is what brings up the Retry button.
  platform.backend.inject("GET /customer/me/profile", { status: 500 });
  renderScreen("MyProfile", Profile, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Retry" }));
  // Checked right after Retry, while the record is still partial: saving now would send blanks for
  // fields that nobody has seen.
  expect(screen.queryByRole("button", { name: "Update" })).toBeNull();
  const { email } = platform.backend.accounts.all[0]!.user;
  expect(await screen.findByLabelText("Email")).toHaveProp("value", email);
});

test("a record that arrives while somebody types fills in only the rest", async () => {
  const { id } = await platform.signIn();
  renderScreen("MyProfile", Profile, undefined);
  fireEvent.changeText(await screen.findByLabelText("Job"), "Baker");
  // Job was typed in, so "Baker" stands against the incoming "Cook". The last name wasn't touched
  // and follows the record. Telegram's "855 70111222" appears as "70 111 222", without its country
  // and in groups.
  act(() => saveUser(id, { job: "Cook", last_name: "Kim", telegram: "855 70111222" }));
  expect(screen.getByLabelText("Job")).toHaveProp("value", "Baker");
  expect(screen.getByLabelText("Last Name")).toHaveProp("value", "Kim");
  expect(screen.getByLabelText("Telegram")).toHaveProp("value", "70 111 222");
});

test("a late answer about one person never goes to the next", async () => {
  const [former, next] = platform.backend.accounts.all;
  await platform.signIn(next);
  // The id tells whose answer it is. The second account is signed in, so a picture for the first
  // must leave the store alone, while the same call with the second's id goes through.
  saveUser(former!.id, { image: "former.png" });
  expect(AppStore.getState().user.info!.image).toBe(next!.user.image);
  saveUser(next!.id, { image: "new.png" });
  expect(AppStore.getState().user.info!.image).toBe("new.png");
});

test("a first password is asked for at the next change", async () => {
  // Picks an account that has no password yet, so the form has no current one to ask for.
  await platform.signIn(platform.backend.accounts.all.find(({ password }) => !password));
  renderScreen("ChangePasswordScreen", ChangePasswordScreen, undefined);
  fireEvent.changeText(await screen.findByLabelText("New Password"), "mekong-1");
  expect(screen.queryByLabelText("Current Password")).toBeNull();
  // The two entries differ in their last digit. The form has to notice that by itself, so no
  // request may have gone out.
  fireEvent.changeText(screen.getByLabelText("Confirm Password"), "mekong-2");
  fireEvent.press(screen.getByRole("button", { name: "Update" }));
  await screen.findByText("Confirm password does not match");
  expect(bodies("POST /customer/update/password")).toEqual([]);

  fireEvent.changeText(screen.getByLabelText("Confirm Password"), "mekong-1");
  fireEvent.press(screen.getByRole("button", { name: "Update" }));
  // Now the account has a password, and the same form asks for it without being opened again.
  await screen.findByLabelText("Current Password");
  // Lets running queries finish, so that none of them ends after the test.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
});

test("nobody changes a password before it is known whether there is one to quote", async () => {
  const { id, first_name } = await platform.signIn();
  AppStore.dispatch({ type: USER_INFO, payload: { id, first_name }, pubnub: {} });
  // Without the whole record the screen can't tell a first password from a change, so it offers
  // Retry and no Update. This account has a password, so the field for the current one appears
  // after the second attempt.
  platform.backend.inject("GET /customer/me/profile", { status: 500 });
  renderScreen("ChangePasswordScreen", ChangePasswordScreen, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Retry" }));
  expect(screen.queryByRole("button", { name: "Update" })).toBeNull();
  expect(await screen.findByLabelText("Current Password")).toBeVisible();
});

test("a new password whose answer gets lost may be in force, and people are told", async () => {
  await platform.signIn();
  renderScreen("ChangePasswordScreen", ChangePasswordScreen, undefined);
  fireEvent.changeText(await screen.findByLabelText("Current Password"), "phnompenh");
  for (const name of ["New Password", "Confirm Password"])
    fireEvent.changeText(screen.getByLabelText(name), "Mekong-1");
  // The backend carries out the change and then drops the connection. The last line confirms it:
  // the account holds the new password although the screen never got an answer.
  platform.backend.inject("POST /customer/update/password", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Update" }));
  expect(await screen.findByText(/new password may already be in force/)).toBeVisible();
  expect(platform.backend.accounts.all[0]!.password).toBe("Mekong-1");
});

test("a number that was changed without an answer is the person's own", async () => {
  await platform.signIn();
  renderScreen("ChangePhoneNumberScreen", ChangePhoneNumberScreen, undefined);
  fireEvent.changeText(await screen.findByLabelText("Phone"), "70111222");
  const update = () => fireEvent.press(screen.getByRole("button", { name: "Update" }));
  update();
  // The callback that follows a proved number travels in the params of the route that Update
  // opens. The test takes it from there and calls it, instead of entering a code.
  const proved = () => navigationRef.getCurrentRoute()?.params as { successCallback(): void };
  await waitFor(() => expect(proved()).toBeDefined());
  const { successCallback } = proved();
  act(() => navigationRef.goBack());

  // Both the change and the attempt to read the record are cut off, so the screen can't know
  // whether the number was taken.
  platform.backend.inject("POST /customer/me/profile", { hangUp: true });
  platform.backend.inject("GET /customer/me/profile", { hangUp: true });
  act(successCallback);
  await screen.findByText("No internet access");
  // The second press has to end on the home screen with the new number in the store. The single
  // POST is the one that got no answer: nothing is posted twice.
  update();
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("HomeScreen"));
  expect(AppStore.getState().user.info).toMatchObject({ phone: "70111222" });
  expect(bodies("POST /customer/me/profile")).toHaveLength(1);
});

test("whoever leaves gets the code, also where their record writes the number with its 0", async () => {
  // The code must go to the full number: "012 345 678" loses its spaces and its 0 and gets 855 in
  // front, which makes 85512345678.
  platform.backend.accounts.all[0]!.user.phone = "012 345 678";
  await platform.signIn();
  renderScreen("DeactiveAccountScreen", DeactiveAccountScreen, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Get OTP Code" }));
  await screen.findByLabelText("Enter OTP code");
  expect(bodies("POST /api/otp/v1/send")).toMatchObject([{ phone: "85512345678" }]);
});

test("an account that has ended without an answer leaves nothing behind, either", async () => {
  await platform.signIn();
  // Something kept on the device during the session, which has to go together with the user.
  await AsyncStorage.setItem("cwCookie-1", "conversation");
  renderScreen("DeactiveAccountScreen", DeactiveAccountScreen, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Get OTP Code" }));
  const code = await screen.findByLabelText("Enter OTP code");
  fireEvent.changeText(code, platform.backend.accounts.code);
  // The request arrives but its answer is lost. The screen must still clear the store and the
  // storage, as after a normal end.
  platform.backend.inject("POST /request/suspend", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Deactivate Now" }));
  await waitFor(() => expect(AppStore.getState().user.info).toBeUndefined());
  expect(await AsyncStorage.getItem("cwCookie-1")).toBeNull();
});

test("feedback takes no changes while it is sent, which would be lost", async () => {
  // The promise runs its function at once, so answer is already the real resolve when the request
  // is held back by until.
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("POST /feedback", { until });
  await platform.signIn();
  renderScreen("CustomerFeedbackScreen", CustomerFeedbackScreen, undefined);
  const title = () => screen.getByPlaceholderText("Title", { exact: false });
  await waitFor(title);
  fireEvent.changeText(title(), "Lights");
  fireEvent.changeText(screen.getByPlaceholderText("What can we improve", { exact: false }), "All");
  fireEvent.press(screen.getByRole("button", { name: "Send Feedback" }));
  // Success empties the fields, so anything typed while the request runs would vanish. They are
  // locked until the answer comes.
  expect(title()).toBeDisabled();
  answer();
  await waitFor(() => expect(title()).toBeEnabled());
  expect(title()).toHaveProp("value", "");
});

test("an enquiry that is answered with a mere OK has been sent", async () => {
  await platform.signIn();
  renderScreen("BecomeDriverScreen", BecomeDriverScreen, undefined);
  fireEvent.changeText(await screen.findByLabelText("Subject"), "Nights");
  fireEvent.changeText(screen.getByLabelText("Your Enquiry"), "Can I drive at night?");
  const route = "POST /telegram/support/contact";
  // The body is plain text and not a record with a message. The emptied subject shows that the
  // screen still takes it as sent.
  platform.backend.inject(route, { status: 200, body: "OK" });
  const alert = jest.spyOn(Alert, "alert");
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(screen.getByLabelText("Subject")).toHaveProp("value", "");
  expect(bodies(route)).toHaveLength(1);
  alert.mockRestore();
});

test("a device that couldn't be signed out stays in the list", async () => {
  const account = platform.backend.accounts.all[0]!;
  // A second session of the same account, so that the list has another device to end.
  platform.backend.accounts.signIn(account, { device_type: "ios", device_name: "Old phone" });
  await platform.signIn();
  renderScreen("UserSessionScreen", UserSessionScreen, undefined);
  await screen.findByText("Old phone");

  const alert = jest.spyOn(Alert, "alert");
  const end = async () => {
    // The button waits for the press before.
    await waitFor(() => {
      // Names and delete buttons are read in the order in which they are drawn, so they share an
      // index: with "Device" first and "Old phone" second, the second button is pressed.
      const names = screen.getAllByText(/Old phone|Device/).map(({ children }) => children[0]);
      const buttons = screen.getAllByRole("button", { name: "Delete Session" });
      fireEvent.press(buttons[names.indexOf("Old phone")]!);
      expect(alert).toHaveBeenCalled();
    });
    // The third argument of the alert is its buttons. Pressing Confirm is left to the test, as the
    // spy stands between the screen and a person.
    await act(async () =>
      alert.mock.lastCall![2]!.find(({ text }) => text === "Confirm")!.onPress!(),
    );
    // Forgets this alert, so that the next round waits for its own.
    alert.mockClear();
  };
  platform.backend.inject("POST /user/terminate/session", { status: 500 });
  await end();
  expect(screen.getByText("Old phone")).toBeTruthy();

  // A server may still list what has just ended.
  const route = "GET /user/active/session";
  // Fetched while the old phone is still signed in, and then given for every later request of the
  // list, so the screen has to leave the ended session out by itself.
  const body = await UserSessionApi.getUserSession();
  platform.backend.inject(route, { status: 200, body, lasts: true });
  await end();
  // Waits for a request made after this point and for its end. Otherwise the check could pass
  // before the outdated list has arrived.
  const count = bodies(route).length;
  await waitFor(() => expect(bodies(route).length).toBeGreaterThan(count));
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.queryByText("Old phone")).toBeNull();
});

test("the menu is the reduced one until the settings say otherwise", async () => {
  await platform.signIn();
  renderScreen("MyAccountScreen", MyAccountScreen, undefined);
  // Right after rendering, the settings aren't there yet, so the entry is missing. It appears once
  // they have come.
  expect(screen.queryByText("Payment Methods")).toBeNull();
  await screen.findByText("Payment Methods");
  expect(screen.getByText("CHAN SOPHEA", { exact: false })).toBeTruthy();
});
