/*
 * Drives the landing screen as a guest would, by pressing its buttons against a test backend and
 * then reading the current route, the store or the requests received. The backend's state and
 * injected failures set the scene before open renders the screen. For social sign-in, choose
 * obtains a token from the backend's provider and makes the matching kit return it at the next
 * press. The tests cover browsing, failed loading, invitations, closed registration, and sign-ins
 * that succeed, need a phone number or are given up.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { ActivityIndicator, Alert, type AlertButton } from "react-native";

import { navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store/index";
import { links } from "@/platform/links";
import { type ProviderAccount, signInKits } from "@/platform/signInKits";

import { invitationOf } from "../../../../backend/account/referrals";
import gates from "../../../../backend/home/gates";
import services from "../../../../backend/home/services";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import AuthHomeScreen from "./AuthHomeScreen";

// A plain string is rendered as a host element of that name, so no native web view is needed.
jest.mock("@/platform/WebView", () => ({ WebView: "WebView" }));
// Every request for the location fails, which is why the tests below expect an empty location and
// no latitude.
jest.mock("@/platform/location", () => ({
  getCurrentLocationFallback: (_: unknown, onError: (error: object) => void) => onError({}),
}));

const platform = withBackend();

const open = () => renderScreen("AuthHomeScreen", AuthHomeScreen, undefined);
/**
 * Finds a button only once it is enabled, so waiting for it also waits until the screen accepts a
 * press.
 */
const button = (name: string) => screen.findByRole("button", { name, disabled: false });
async function press(name: string) {
  const found = await button(name);
  // The async act lets promises started by the press settle before the test goes on.
  await act(async () => fireEvent.press(found));
}
const route = () => navigationRef.getCurrentRoute();

async function askProvider(path: string, fields: object) {
  const response = await fetch(`${platform.backend.url}/identity/${path}`, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(fields),
  });
  return (await response.json()) as { token: string };
}

/** Has the next person choose this account in the provider's dialog. */
async function choose(provider: "google" | "facebook" | "apple", name: string, email: string) {
  const { token } = await askProvider("provider", { provider, email, name });
  // Builds the credential in the shape each provider uses and picks one. The const assertions keep
  // the provider names as literals, which the ProviderAccount type tells apart.
  const credential = {
    google: { provider: "google", idToken: token, accessToken: token } as const,
    facebook: { provider: "facebook", accessToken: token } as const,
    apple: { provider: "apple", idToken: token, nonce: "" } as const,
  }[provider];
  // Facebook's account carries no email here, yet the phone step is expected to get one, so it has
  // to come from the exchange of the token.
  const account: ProviderAccount = provider === "facebook" ? { credential } : { credential, email };
  // Holds for one press. It has to be set up before the button is pressed, not before the screen
  // is rendered.
  jest.spyOn(signInKits, provider).mockResolvedValueOnce(account);
}

test("a guest looks around, and a module asks for an account first", async () => {
  const { modules, services: stores } = platform.backend.state(services);
  // Switched off so that the menu can be checked for leaving it out: Express must not appear.
  modules[1]!.is_active = false;
  // A switch that is off may come as text.
  Object.assign(platform.backend.state(gates).disable_register, { disable: "0" });
  // The fake dialog doesn't answer, so the question stays open until the test calls one of its
  // buttons.
  const ask = jest.spyOn(Alert, "alert").mockImplementation();
  open();
  await press("Taxi");
  expect(screen.queryByText("Express")).toBeNull();
  const [title, , buttons] = ask.mock.lastCall as [string, string, AlertButton[]];
  expect(title).toBe("Please login or register to proceed!");
  // The second button is the one that agrees. Its handler lets the waiting confirmation go on to
  // the registration.
  act(() => buttons[1]!.onPress?.());
  await waitFor(() =>
    expect(route()).toMatchObject({
      name: "AuthRegisterVerifyPhoneScreen",
      params: { referral_code: "" },
    }),
  );

  // Back to the landing, to show that a service, unlike a module, opens without asking for an
  // account.
  act(() => navigationRef.goBack());
  await press("Food");
  await waitFor(() =>
    expect(route()).toMatchObject({
      name: "GetStartStoreListingByServiceScreen",
      params: { title: "Food", service: { id: stores[0]!.id } },
    }),
  );
});

test.each(["GET /explore/customer/register/disable", "GET /explore/service/list"])(
  "a guest is told when %s fails, and can try again",
  async (route) => {
    // The route keeps failing until lift is called, so the error can't vanish through a repeated
    // request before Retry is pressed.
    const lift = platform.backend.inject(route, { hangUp: true, lasts: true });
    open();
    await screen.findByText("No internet access");
    lift();
    await press("Retry");
    // Food comes from the service list and Register depends on the registration gate, so both have
    // to be back whichever of them failed.
    await button("Food");
    await button("Register");
    expect(screen.queryByText("No internet access")).toBeNull();
  },
);

test.each([200, 500])("an invitation brings its code, first answered by %s", async (status) => {
  const { path, ref_code } = invitationOf(platform.backend.accounts.all[0]!);
  // Fails the first request only. The code still has to reach the registration, so it must be
  // asked for again.
  if (status === 500)
    platform.backend.inject(`GET /explore/customer/promotion/${path}`, { status });
  jest.spyOn(links, "getOpening").mockResolvedValueOnce(`zorvik://promotion/${path}`);
  open();
  // Waits for the request before looking at the spinners. In the other order the check could pass
  // before the loading had begun.
  await waitFor(() =>
    expect(platform.backend.received).toContainEqual(
      expect.objectContaining({ route: `GET /explore/customer/promotion/${path}` }),
    ),
  );
  await waitFor(() => expect(screen.UNSAFE_queryAllByType(ActivityIndicator).length).toBe(0));
  await press("Register");
  await waitFor(() => expect(route()?.params).toEqual({ referral_code: ref_code }));
});

test("a closed registration leads to the partner's app, and a new person no further", async () => {
  Object.assign(platform.backend.state(gates).disable_register, {
    disable: true,
    title: "We have moved",
    description: "Join us there",
    deeplink: "trelis://open",
  });
  // An address that the backend doesn't know, so the sign-in would go on to the phone step if
  // registration were open.
  await choose("google", "Maly Tan", "maly@example.com");
  open();
  await button("Open Trelis App");
  // The button stays in sight but can't be pressed, while the heading for guests is gone
  // altogether.
  expect(screen.getByRole("button", { name: "Register" })).toBeDisabled();
  expect(screen.queryByText("Explore as Guest")).toBeNull();

  await press("Google");
  await button("Continue to Trelis App");
  expect(route()?.name).toBe("AuthHomeScreen");
});

test("a provider's account that the platform knows signs in", async () => {
  // The name is empty on purpose: the address alone must lead to the existing account.
  await choose("apple", "", "sophea@example.com");
  open();
  await press("Apple");
  await waitFor(() => expect(AppStore.getState().user.info?.fullname).toBe("Chan Sophea"));
});

// One word serves as both first and last name, and of three words the third is dropped: "Maly Tan
// Sok" becomes Maly and Tan. For Apple no names are expected, even though the provider was given
// one.
test.each([
  ["facebook", "Facebook", "Maly", { first_name: "Maly", last_name: "Maly" }],
  ["facebook", "Facebook", "Maly Tan Sok", { first_name: "Maly", last_name: "Tan" }],
  ["google", "Google", "Maly", { first_name: "Maly", last_name: "Maly" }],
  ["apple", "Apple", "Maly Tan", {}],
] as const)(
  "a new %s account of %s%s goes on to the phone step",
  async (provider, label, name, names) => {
    await choose(provider, name, "maly@example.com");
    open();
    await press(label);
    await waitFor(() => expect(route()?.name).toBe("AuthSocialSetPhoneScreen"));
    const profile = { email: "maly@example.com", ...names };
    // toEqual treats keys holding undefined as absent, so a location with undefined coordinates
    // equals the empty object.
    expect(route()?.params).toEqual({
      ...profile,
      firebaseToken: expect.any(String),
      referral_code: "",
      location: {},
    });
    const { body } = platform.backend.received.find(
      ({ route: name }) => name === "POST /auth/firebase",
    )!;
    expect(body).toMatchObject({ ...profile, provider: "users", referral_code: "" });
    // An unknown position has to be left out of the request, not sent as an empty value.
    expect(body).not.toHaveProperty("latitude");
  },
);

// Each row gives what the kit returns or throws and the message to expect. With null no message is
// looked for: Google and Facebook end quietly without a credential, while Apple reports it.
test.each<
  ["google" | "facebook" | "apple", string, ProviderAccount | Error | undefined, string | null]
>([
  ["google", "Google", undefined, null],
  ["google", "Google", {}, null],
  ["facebook", "Facebook", {}, null],
  ["facebook", "Facebook", new Error("Out of order"), "Out of order"],
  ["apple", "Apple", undefined, "Apple Sign-In failed"],
  ["apple", "Apple", {}, "Apple Sign-In failed - no identify token returned"],
])("%s: after giving up, the landing is free again", async (provider, label, outcome, message) => {
  jest.spyOn(console, "warn").mockImplementation();
  // Spying on a method that is already spied on returns the same spy, so calls from earlier rows
  // have to be cleared before counting.
  const dialog = jest.spyOn(signInKits, provider).mockClear();
  // Set for every call and not just once, because the button is pressed twice.
  if (outcome instanceof Error) dialog.mockRejectedValue(outcome);
  else dialog.mockResolvedValue(outcome);
  open();
  await button("Register"); // The server has answered.
  await press(label);
  if (message) await screen.findByText(message);
  // The second press needs an enabled button and a second dialog. A busy state left over from the
  // first attempt would stop it here.
  await press(label);
  await waitFor(() => expect(dialog).toHaveBeenCalledTimes(2));
  expect(platform.backend.received).not.toContainEqual(
    expect.objectContaining({ route: "POST /auth/firebase" }),
  );
});
