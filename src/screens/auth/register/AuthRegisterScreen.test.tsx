/*
 * Fills in the last registration step against a test backend, with contacts and location replaced
 * by mocks. The first tests look at the form alone: which values open the button, and what is
 * handed over on closing. The later ones prove a phone number first, press the button and then
 * check both the stored user and the requests that the backend received.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import AuthApi from "@/core/api/AuthApi";
import type { AllParams } from "@/core/navigation";
import { AppStore } from "@/core/store/index";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import AuthRegisterScreen from "./AuthRegisterScreen";
import { emptyProfile } from "./useProfileForm";

jest.mock("@/platform/contacts", () => ({}));
// Reports one fixed position at once, so a registration doesn't wait for a device; its latitude
// turns up in the request below.
jest.mock("@/platform/location", () => ({
  getCurrentLocationFallback: async (onPosition: (fix: object) => void) =>
    onPosition({ coords: { latitude: 11.5, longitude: 104.9 } }),
}));

const platform = withBackend();

async function open(params: Partial<AllParams["AuthRegisterScreen"]>) {
  renderScreen("AuthRegisterScreen", AuthRegisterScreen, {
    referral_code: "",
    phone_number: "70111222",
    countryCode: "855",
    otp_token: "",
    ...params,
  });
  // The form may not be there right after rendering, and the helpers below need its fields.
  await screen.findByLabelText("First Name");
}
const type = (name: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(name), text);
const button = () => screen.getByRole("button", { name: "Continue" });

test("what is missing or wrong shows, and keeps the account from being opened", async () => {
  await open({});
  expect(screen.queryByText(/required!/)).toBeNull();
  type("First Name", " ");
  // A first name of one blank counts as missing, like the untouched last name and password: three
  // messages. They were hidden until this first change.
  expect(screen.getAllByText(/required!/)).toHaveLength(3);
  type("First Name", "Maly");
  type("Last Name", "Nhem");
  type("Email", "maly@example");
  type("Password", "secret");
  expect(screen.getByText(/Invalid/)).toBeVisible();
  expect(screen.getByText(/Use at least one lowercase/)).toBeVisible();
  expect(button()).toBeDisabled();

  type("Email", "maly+1@example.info");
  // Two letters are enough here, one lowercase and one uppercase.
  type("Password", "aB");
  expect(button()).toBeEnabled();

  // Telegram may stay empty for this number, but what is typed there has to be complete.
  type("Telegram", "1234");
  expect(button()).toBeDisabled();
});

test("what was typed is handed over when the screen closes, and shown again", async () => {
  const draft = { ...emptyProfile, firstName: "Maly", telegram: "12345678" };
  const onLeave = jest.fn();
  await open({ draft, onLeave });
  expect(screen.getByLabelText("First Name").props.value).toBe("Maly");
  // The blanks are for display; the draft handed over below still holds "12345678".
  expect(screen.getByLabelText("Telegram").props.value).toBe("12 345 678");
  type("Last Name", "Nhem");
  screen.unmount();
  expect(onLeave).toHaveBeenCalledWith({ ...draft, lastName: "Nhem" });
});

test("people with a foreign number leave a messenger's", async () => {
  await open({ phone_number: "812345678", countryCode: "66" });
  type("First Name", "Maly");
  type("Last Name", "Nhem");
  type("Password", "Secret");
  expect(button()).toBeDisabled();
  // WhatsApp alone is enough; Telegram stays empty.
  type("WhatsApp", "70111222");
  expect(button()).toBeEnabled();
});

/**
 * Goes through the code exchange without a screen. The first signed value belongs to the code that
 * was sent; the one from the verification is what a registration takes as its otp_token.
 */
async function provePhone() {
  const sent = await AuthApi.sendOtpCode({ phone: "70111222", phone_code: "855" });
  const { signed } = sent.data;
  const otp = platform.backend.accounts.code;
  return (await AuthApi.verifyOtpCode({ otp, signed })).data.signed;
}

test("two quick presses open one account, which the phone's proof vouches for", async () => {
  const otp_token = await provePhone();
  await open({ otp_token, referral_code: "FRIEND" });
  expect(screen.getByText("Referral code: FRIEND")).toBeVisible();
  type("First Name", " Maly");
  type("Last Name", "Nhem");
  type("Password", "Secret");
  await act(async () => {
    // Takes the handler once and calls it twice before a new render can disable the button, so the
    // second press has to be stopped elsewhere.
    const press = button().props.onClick as () => void;
    press();
    press();
  });
  await waitFor(() => expect(AppStore.getState().user.info?.phone).toBe("70111222"));

  const requests = platform.backend.received.filter(({ route }) => route === "POST /auth/register");
  expect(requests).toHaveLength(1);
  // The token itself is the authorization header, the country code has its plus, and the first
  // name goes out as typed, with its blank.
  expect(requests[0]).toMatchObject({
    headers: { authorization: otp_token },
    body: {
      phone_number: "70111222",
      country_code: "+855",
      first_name: " Maly",
      email: "",
      referral_code: "FRIEND",
      latitude: 11.5,
      device_uuid: "test-phone",
    },
  });
});

test("whoever has an account without having heard of it gets in", async () => {
  await open({ otp_token: await provePhone() });
  type("First Name", "Maly");
  type("Last Name", "Nhem");
  type("Password", "Secret");
  // The connection breaks without an answer, so the app can't tell whether the account exists.
  platform.backend.inject("POST /auth/register", { hangUp: true });
  fireEvent.press(button());
  await waitFor(() => expect(AppStore.getState().user.info?.phone).toBe("70111222"));
  const login = platform.backend.received.find(({ route }) => route === "POST /auth/login");
  // The sign-in that follows wants the number in another form: 855 joined with 70111222 and no
  // plus, and the country code as a number.
  expect(login?.body).toMatchObject({ loginfield: "85570111222", country_code: 855 });
});
