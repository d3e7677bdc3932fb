/*
 * Drives the phone form through the two screens that use it, registration and the completion of a
 * provider's account, against a test backend. The helpers find fields and buttons by their visible
 * names and wait for them, so the tests follow the same order as a person: number, check, code,
 * proof. What the backend received and where the navigation ended are the evidence. Failures are
 * injected per route, and the lasting ones hold until they are lifted.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import ApiClient from "@/core/api/ApiClient";
import { type AllParams, navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store/index";
import { identity } from "@/platform/identity";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import AuthRegisterVerifyPhoneScreen from "../register/AuthRegisterVerifyPhoneScreen";
import { emptyProfile } from "../register/useProfileForm";
import AuthSocialSetPhoneScreen from "../signIn/AuthSocialSetPhoneScreen";

// Modules that import the contacts get an empty object here instead of the real module.
jest.mock("@/platform/contacts", () => ({}));

const platform = withBackend();

const type = async (name: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(name), text);
const typePhone = (text: string) => type("Phone number", text);
const typeCode = (text: string) => type("OTP code", text);
/**
 * Waits for an enabled button, and so also for the answer of the number's check, without which the
 * form keeps it disabled.
 */
const press = async (name: string) => {
  const button = await screen.findByRole("button", { name, disabled: false });
  fireEvent.press(button);
};
const sendCode = () => press("Get OTP Code");
const goOn = () => press("Continue");
/**
 * Keeps the order of arrival, so at(-1) is the latest request to a route.
 */
const received = (route: string) =>
  platform.backend.received.filter((request) => request.route === route);

/**
 * The country's name may be on the screen more than once; the first match is pressed.
 */
async function chooseCountry(from: string, to: string) {
  fireEvent.press(screen.getByRole("button", { name: from }));
  fireEvent.press((await screen.findAllByText(to))[0]!);
}

const startRegistration = () =>
  renderScreen("AuthRegisterVerifyPhoneScreen", AuthRegisterVerifyPhoneScreen, {
    referral_code: "FRIEND",
  });

test("a free number is proved with the code that was sent to it", async () => {
  const { accounts } = platform.backend;
  startRegistration();
  // This number is a digit short, so it must not be checked. That is why one request is expected
  // below, although two numbers were typed.
  await typePhone("012 345 67");
  await typePhone("012 345 678");
  await screen.findByText("This phone number already exist");
  expect(screen.getByRole("button", { name: "Get OTP Code" })).toBeDisabled();
  expect(received("POST /auth/phone/available")).toHaveLength(1);

  await typePhone("070 111 222");
  await sendCode();
  await typeCode("1");
  await goOn();
  await screen.findByText("Invalid OTP Token");

  // Lasts until lift is called, so the right code can't get through before the test has seen the
  // network message replace the old one.
  const lift = platform.backend.inject("POST /api/otp/v1/verify", { hangUp: true, lasts: true });
  await typeCode(accounts.code);
  await goOn();
  await waitFor(() => expect(screen.queryByText("Invalid OTP Token")).toBeNull());
  await screen.findByText("No internet access");
  lift();

  // The code is still in its field: another press is enough.
  await goOn();
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("AuthRegisterScreen"));
  const params = navigationRef.getCurrentRoute()?.params as AllParams["AuthRegisterScreen"];
  expect(params).toMatchObject({
    referral_code: "FRIEND",
    phone_number: "70111222",
    countryCode: "855",
    otp_token: expect.any(String),
  });

  // Back from the profile, the same code isn't verified again, and what was typed is still there.
  const draft = { ...emptyProfile, firstName: "Maly" };
  act(() => {
    params.onLeave?.(draft);
    navigationRef.goBack();
  });
  // Counted before the press and compared after it, so that a second verification would show as
  // one request more.
  const verified = received("POST /api/otp/v1/verify").length;
  await goOn();
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ draft }));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ otp_token: params.otp_token });
  expect(received("POST /api/otp/v1/verify")).toHaveLength(verified);
});

test("two presses in one go send one code", async () => {
  startRegistration();
  await typePhone("070 111 222");
  // The handler is taken from one render and called twice before the next. The button's disabled
  // state can't stop the second call, as it changes only with a render.
  const button = await screen.findByRole("button", { name: "Get OTP Code", disabled: false });
  await act(async () => {
    const press = button.props.onClick as () => void;
    press();
    press();
  });
  await screen.findByLabelText("OTP code");
  expect(received("POST /api/otp/v1/send")).toHaveLength(1);
});

test("a code for one number says nothing of another, be it only the country that changes", async () => {
  startRegistration();
  // Complete in Cambodia as well as in Thailand, so the country can change while the digits stay
  // the same.
  await typePhone("812345678");
  await sendCode();
  await screen.findByLabelText("OTP code");
  await chooseCountry("Cambodia +855", "Thailand");
  // The code step has to go, since its code belonged to the +855 number.
  expect(screen.queryByLabelText("OTP code")).toBeNull();

  const sendSms = jest.spyOn(identity, "sendCode");
  await sendCode();
  await screen.findByLabelText("OTP code");
  expect(sendSms).toHaveBeenCalledWith("+66812345678");

  // The phone reads the message itself.
  const verificationId = await sendSms.mock.results[0]!.value;
  const { code } = platform.backend.accounts;
  // Stands for the phone that signs in with the code by itself: nothing is typed and Continue
  // isn't pressed, yet the registration must go on.
  await act(() => identity.signIn({ provider: "phone", verificationId, code }));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("AuthRegisterScreen"));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ countryCode: "66" });
  // The phone sign-in served only as proof, and must not leave its user behind.
  expect(identity.getUser()).toBeNull();
});

test("a number that is typed with its dialling code is checked in its own country", async () => {
  startRegistration();
  await typePhone("+66812345678");
  await sendCode();
  // The typed text has to arrive split into 66 and 812345678. The latest request is read, because
  // an earlier one may have carried another pairing.
  expect(received("POST /auth/phone/available").at(-1)?.body).toMatchObject({
    phone: "812345678",
    country_code: "66",
  });
});

test("the check of a number outlasts a lost network", async () => {
  const lift = platform.backend.inject("POST /auth/phone/available", { hangUp: true, lasts: true });
  startRegistration();
  await typePhone("070111222");
  await screen.findByText("No internet access");
  lift();
  // Nothing is typed again after the network is back. The button can only become enabled if the
  // check is repeated by itself.
  await sendCode();
  expect(await screen.findByLabelText("OTP code")).toBeVisible();
});

test("an account from elsewhere is completed with a phone number", async () => {
  // Plays the provider's part through the backend's identity routes: the first answer describes
  // the account, and the second turns it into the token that the screen expects.
  const ask = async (path: string, fields: object) =>
    (await ApiClient.post<{ token: string }>(`/identity/${path}`, fields)).data;
  const account = await ask("provider", { provider: "google", email: "maly@example.com" });
  const { token: firebaseToken } = await ask("sign-in", account);
  renderScreen("AuthSocialSetPhoneScreen", AuthSocialSetPhoneScreen, {
    firebaseToken,
    email: "maly@example.com",
    first_name: "Maly",
    last_name: "Nhem",
    referral_code: "",
    location: {},
  });
  await typePhone("070111222");
  await sendCode();
  await typeCode(platform.backend.accounts.code);

  // Fails once, so the next press can succeed with the same number and code.
  platform.backend.inject("POST /auth/firebase", { status: 500, body: { message: "Try again" } });
  await goOn();
  await screen.findByText("Try again");
  expect(received("POST /auth/phone/available")[0]?.body).toMatchObject({
    email: "maly@example.com",
  });

  await goOn();
  // The last name comes first in the full name.
  await waitFor(() => expect(AppStore.getState().user.info?.fullname).toBe("Nhem Maly"));
  // The country code is the number 855 here, whereas the registration screen is given the text
  // "855".
  expect(received("POST /auth/firebase").at(-1)?.body).toMatchObject({
    phone_number: "70111222",
    country_code: 855,
    otp_token: expect.any(String),
  });
});
