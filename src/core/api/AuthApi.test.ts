/*
 * Plays whole account journeys through AuthApi against a test backend: proving a phone,
 * registering, signing in by password or provider, resetting and changing passwords. One-time
 * codes are read straight from the backend, where a person would read a message. Calls that act
 * for a signed-in person need the sign-in saved in CredentialStore first, and refused calls are
 * compared by the message that a person would see.
 */
import { waitFor } from "@testing-library/react-native";

import { AppStore } from "@/core/store";
import { CLEAR_USER_PAYMENT, SET_USER_PAYMENT } from "@/core/store/user";
import ErrorUtils from "@/core/utils/ErrorUtils";
import { push } from "@/platform/push";

import type { Account } from "../../../backend/Accounts";
import { Backend } from "../../../backend/Backend";
import { withBackend } from "../../../jest/withBackend";
import ApiClient from "./ApiClient";
import AuthApi, { type Registration } from "./AuthApi";
import CredentialStore from "./CredentialStore";
import UserApi from "./UserApi";

const platform = withBackend();

/**
 * The device_type matters only to login; register picks its fields by name and leaves it out.
 */
const device = {
  device_name: "Phone",
  device_uuid: "1",
  device_type: "android",
};
const messageOf = (failure: unknown) => ErrorUtils.parseErrorSync(failure).errors[0];
/**
 * A call that succeeds gives "accepted", so an expected refusal that doesn't happen fails the
 * comparison by its text.
 */
const refusal = (call: Promise<unknown>) => call.then(() => "accepted", messageOf);

const login = (username: string, password: string, device_token = "") =>
  AuthApi.login({ username, password, device_token, ...device });

/**
 * Sending gives a signed ticket, and the ticket together with the code gives the signed proof.
 * Both come in a field of the same name, but only the second is good for registering.
 */
async function provePhone(phone: string, phone_code = "855") {
  const sent = await AuthApi.sendOtpCode({ phone, phone_code, type: "register" });
  // Read after sending, since the backend keeps the latest code here.
  const otp = platform.backend.accounts.code;
  return (await AuthApi.verifyOtpCode({ otp, signed: sent.data.signed })).data.signed;
}

/**
 * The dialling code has its "+" here, while the availability check uses "855"; both must lead to
 * the same account.
 */
const registration: Registration = {
  phone: "70111222",
  phoneCode: "+855",
  email: "",
  firstName: "Maly",
  lastName: "Nhem",
  password: "Secret word",
  referralCode: "FRIEND",
  ...device,
};

test("a new person registers, signs out and signs in again", async () => {
  const phone = { number: "70111222", countryCode: "855" };
  // The same question is asked again after registering, when it has to be refused.
  expect(await AuthApi.isAvailablePhone(phone)).toEqual({ verifier: "phone" });

  const proof = await provePhone("70111222");
  // Registering reads the payment from the store and sends it as the reference header. It is
  // cleared right after, so that later sign-ins don't carry it.
  AppStore.dispatch({ type: SET_USER_PAYMENT, payload: { payment: "ref-1" } });
  const answer = await AuthApi.register(registration, proof);
  AppStore.dispatch({ type: CLEAR_USER_PAYMENT });
  expect(answer.data).toMatchObject({ fullname: "Nhem Maly", phone: "70111222" });
  // The proof goes in the authorization header as it is, without "Bearer" before it.
  expect(platform.backend.received.at(-1)).toMatchObject({
    headers: { authorization: proof, reference: "ref-1" },
    body: { country_code: "+855", referral_code: "FRIEND", provider: "users" },
  });
  expect(await refusal(AuthApi.isAvailablePhone(phone))).toBe("This phone number already exist");

  // Logout takes no token, so the session to end has to be in the store by then.
  await CredentialStore.saveUser("", answer);
  await AuthApi.logout();
  expect(platform.backend.accounts.find(answer.access_token)).toBeUndefined();
  expect((await login("85570111222", "Secret word")).data.id).toBe(answer.data.id);
  // Differs from the right password only in its first letter, so case must count.
  expect(await refusal(login("85570111222", "secret word"))).toMatch("not correct");
});

test("push messages reach the phones on which a person is signed in", async () => {
  const onMessage = jest.fn();
  const stop = push.onMessage(onMessage);
  // The push token given at sign-in is what ties this phone to the person.
  const { access_token } = await login("85512345678", "phnompenh", await push.getToken());
  await push.getLaunchMessage(); // It comes once the phone is connected.

  const { accounts } = platform.backend;
  // Relies on the order of the backend's ready-made accounts: Sophea first, then Dara.
  const [sophea, dara] = accounts.all as [Account, Account];
  const tell = (account: Account, order: number) =>
    platform.backend.pushTo(account, { data: { order } });
  // Of four messages two may arrive: 1 goes to someone not signed in on this phone, 2 arrives, 3
  // is sent after the sign-out, and 4 follows the new sign-in.
  tell(dara, 1);
  tell(sophea, 2);
  // Message 2 has to be in before the session ends, so that the sign-out can't affect it.
  await waitFor(() => expect(onMessage).toHaveBeenCalled());
  accounts.signOut(accounts.session(access_token)!);
  tell(sophea, 3);
  await login("85512345678", "phnompenh", await push.getToken());
  tell(sophea, 4);
  await waitFor(() => expect(onMessage).toHaveBeenCalledTimes(2));
  expect(onMessage.mock.calls).toMatchObject([[{ data: { order: 2 } }], [{ data: { order: 4 } }]]);
  stop();
});

test("a one-time code proves one number, for a while", async () => {
  const { accounts, clock, received } = platform.backend;
  // Code and number are joined for the service: "+855" and "70111222" become "+85570111222".
  const sent = await AuthApi.sendOtpCode({ phone: "70111222", phone_code: "+855" });
  expect(received.at(-1)).toMatchObject({
    headers: { udid: "test-phone" },
    body: { phone: "+85570111222", phone_code: "+855", platform: "android" },
  });
  const { signed } = sent.data;
  // A wrong code doesn't use up the ticket, for the same one is accepted just below.
  expect(await refusal(AuthApi.verifyOtpCode({ otp: "", signed }))).toMatch("not correct");
  await AuthApi.verifyOtpCode({ otp: accounts.code, signed });
  // Verifying twice is allowed, so a repeated request does no harm.
  await AuthApi.verifyOtpCode({ otp: accounts.code, signed });

  const late = (await AuthApi.sendOtpCode({ phone: "70111222", phone_code: "855" })).data;
  // Five minutes to the millisecond is already too late.
  clock.advance(5 * 60_000);
  expect(await refusal(AuthApi.verifyOtpCode({ otp: accounts.code, ...late }))).toMatch("expired");

  // This proof is valid, but for another number than the one in the registration.
  const other = await provePhone("70999999");
  expect(await refusal(AuthApi.register(registration, other))).toMatch("verify your phone number");
});

test("a provider's account opens the person's own, or one for a phone that is proved", async () => {
  const ask = async (path: string, fields: object) =>
    (await ApiClient.post<{ token: string }>(`/identity/${path}`, fields)).data;
  // Takes two steps: the provider's answer is exchanged at the identity service for the token that
  // AuthApi expects.
  const withGoogle = async (email: string) =>
    (await ask("sign-in", await ask("provider", { provider: "google", email }))).token;
  const { device_name, device_uuid } = device;
  const values = { device_name, device_uuid, fcmToken: "push", referral_code: "" };
  const known = { ...values, firebaseToken: await withGoogle("sophea@example.com") };
  // The email already belongs to an account, so no phone number is needed.
  expect((await AuthApi.loginWithSocail(known)).data.fullname).toBe("Chan Sophea");

  const stranger = { ...values, firebaseToken: await withGoogle("maly@example.com") };
  // No account has this email, and a new one can't be opened without a phone number.
  expect(await refusal(AuthApi.loginWithSocail(stranger))).toBe("Phone number is required");
  const otp_token = await provePhone("70111222");
  const phone = { phoneNumber: "70111222", countryCode: 855, otp_token, first_name: "Maly" };
  const created = await AuthApi.loginWithSocail({ ...stranger, ...phone });
  expect(platform.backend.received.at(-1)?.body).toMatchObject({
    phone_number: "70111222",
    device_token: "push",
    first_name: "Maly",
  });
  // Once the account exists, the sign-in that was refused above works without a phone and opens
  // the same account.
  expect((await AuthApi.loginWithSocail(stranger)).data.id).toBe(created.data.id);
});

test("a forgotten password is replaced by phone or by email, and a known one from within", async () => {
  const next = (password: string) => ({ password, password_confirmation: password });
  // Number and dialling code are separate here, but joined as "85512345678" when signing in.
  const phone = { phone: "12345678", country_code: "855" };
  const proof = await provePhone("12345678");
  await AuthApi.resetPasswordWidthFirebaseToken(proof, { ...next("By phone"), ...phone });
  await login("85512345678", "By phone");

  const email = "sophea@example.com";
  const reset = (token: string) => AuthApi.resetPassword({ email, token, ...next("By mail") });
  expect(await refusal(AuthApi.checkEmail({ email: "no@example.com" }))).toMatch("no account");
  // At this point the latest code is the one sent for the phone, and it must not open a reset by
  // email.
  expect(await refusal(reset(platform.backend.accounts.code))).toMatch("invalid");
  await AuthApi.checkEmail({ email });
  // A wrong guess leaves the emailed code usable, as the next step shows.
  expect(await refusal(reset("nope"))).toMatch("invalid");
  await reset(platform.backend.accounts.code);

  // A leading space, characters with a meaning in URLs and forms, and a letter outside ASCII must
  // all arrive unchanged.
  const odd = " a&b=c+d #%é";
  // Changing a password names no account, so the person has to be signed in.
  await CredentialStore.saveUser("", await login(email, "By mail"));
  await AuthApi.changePassword({
    current_password: "By mail",
    new_password: odd,
    new_password_confirmation: odd,
  });
  await login(email, odd);
});

test("a sign-in is still good when the platform starts anew, also a new account's", async () => {
  const answer = await AuthApi.register(registration, await provePhone("70111222"));
  // The second platform is given nothing from the first, yet must find the same user by the token.
  const anew = await Backend.start();
  expect(anew.accounts.find(answer.access_token)?.user).toEqual(answer.data);
  // The test started this backend itself, so it also has to stop it.
  await anew.stop();
});

test("the address book is asked only for what is given, and a friend is found by phone", async () => {
  await platform.signIn();
  // A cloud_id of 0 and an empty service_id count as not given and are left out of the query; 1
  // and 5 arrive as text.
  const { data } = await UserApi.getAddresses(1, { company_id: 5, cloud_id: 0, service_id: "" });
  expect(data).toMatchObject({ home: { type: "home" }, others: [{ address_type: "Mother" }] });
  expect(platform.backend.received.at(-1)?.query).toEqual({ user_id: "1", company_id: "5" });

  const friend = await UserApi.checkPhoneNumber({ phoneNumber: "98765432" });
  expect(friend.data.name).toBe("Sok Dara");
});
