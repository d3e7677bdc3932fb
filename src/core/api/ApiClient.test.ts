/*
 * Runs the real client against a test backend and judges it by the requests that the backend
 * recorded and the tokens that callers get. Most token cases go the same way: signIn stores a
 * token with a chosen number of hours left, inject decides how the refresh is answered, and
 * getAccessToken or getAuthorizationHeader then shows the outcome. The store, the stored
 * credentials and the client are shared state, so each case sets what it needs before it sends
 * anything.
 */
import { waitFor } from "@testing-library/react-native";

import { AppStore } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { withBackend } from "../../../jest/withBackend";
import ApiClient, { getAccessToken, getAuthorizationHeader } from "./ApiClient";
import CredentialStore from "./CredentialStore";
import RequestClients from "./RequestClients";
import SettingsApi from "./SettingsApi";

// Lets the silent-server test step over the ten-second wait instead of sitting through it.
jest.useFakeTimers();
const platform = withBackend();

/**
 * The backend counts a token's lifetime in days, so 25 * hours is about 1.04 days.
 */
const hours = 1 / 24;

/** Signs in with a token that is good for some hours, and returns it. */
async function signIn(lifetime: number) {
  // A negative lifetime gives a token that has already expired when it is stored.
  const grant = platform.backend.accounts.signIn(undefined, {}, lifetime * hours);
  await CredentialStore.saveUser("sophea", grant);
  return grant.access_token;
}

/**
 * Counts refused refreshes too, since a request is recorded whatever answer was injected for it.
 */
const refreshes = () =>
  platform.backend.received.filter(({ route }) => route === "POST /auth/refresh");

test("every request tells the app, the language and the place, also to a side service", async () => {
  // The client reads language and address from the store at every request, so they must be
  // dispatched before it is sent.
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "fr" });
  const deliver = (latitude: number) =>
    AppStore.dispatch({
      type: "CART_SET_DELIVERY_ADDRESS",
      payload: { latitude, longitude: 104.9 },
    });
  deliver(11.5);
  // The per-request baseURL replaces the client's own, while default headers and interceptors
  // still apply. The answer doesn't matter here, only the recorded request.
  await ApiClient.get("elsewhere", { baseURL: `${platform.backend.url}/side` }).catch(() => {});
  // An address at latitude 0 counts as no place, so the next request must carry no location.
  deliver(0);
  await SettingsApi.getSettings();

  const [side, settings] = platform.backend.received;
  expect(side).toMatchObject({
    route: "GET /side/elsewhere",
    headers: {
      client: "android",
      "client-id": "zorvik",
      "client-version": expect.anything(),
      "app-version": expect.anything(),
      "accept-language": "fr",
      location: "11.5,104.9",
      "device-emulator": expect.stringMatching(/^[01]$/),
    },
  });
  // Neither header may linger from elsewhere: the place was just reset, and ApiClient adds no
  // token unless the caller passes one.
  expect(settings?.headers).not.toHaveProperty("location");
  expect(settings?.headers).not.toHaveProperty("authorization");
});

test("a failure passes everyone who watches, and reaches the caller as it was", async () => {
  // The watcher has to reject again, or the failure would turn into a success for the caller.
  const watcher = jest.fn((failure) => Promise.reject(failure));
  const handle = ApiClient.interceptors.response.use(null, watcher);
  platform.backend.inject("GET /settings/app", { status: 503, body: { message: "Closed" } });
  const failure = await SettingsApi.getSettings().catch((error) => error);
  // The client is one object for the whole module, so a watcher left in place would also see the
  // requests of later tests.
  ApiClient.interceptors.response.eject(handle);

  expect(failure.response).toMatchObject({ status: 503, data: { message: "Closed" } });
  expect(watcher).toHaveBeenCalledWith(failure);
  expect(failure.config ?? failure.response.config).toBeUndefined(); // It holds the token.
});

test("a failure that the server doesn't explain has words for people", async () => {
  AppStore.dispatch({ type: APP_LOCALE_CHANGED, locale: "fr" });
  const messageOf = (path: string, timeout?: number) =>
    ApiClient.get(path, { timeout }).catch(firstMessage);
  // The empty body gives no message to show, so the words must come from the app, in the language
  // set above.
  platform.backend.inject("GET /settings/app", { status: 500, body: {} });
  expect(await messageOf("/api/v1/settings/app")).toBe(
    "Une erreur est survenue. Veuillez réessayer.",
  );
  expect(await messageOf("http://127.0.0.1:1")).toBe("Pas d'accès à Internet");
  // This answer never comes, so only the 50 ms limit can end the request.
  platform.backend.inject("GET /settings/app", { until: new Promise(() => {}) });
  expect(await messageOf("/api/v1/settings/app", 50)).toBe("Connexion au serveur impossible");
});

test("a token with more than a day left is used as it is", async () => {
  const token = await signIn(25);
  expect(await getAccessToken()).toBe(token);
  expect(refreshes()).toEqual([]);
});

test("whoever needs a token while it is renewed waits for the one new token, in turn", async () => {
  // With 23 hours left the token is under the one-day mark, so asking for it starts a renewal
  // although it is still valid.
  const oldToken = await signIn(23);
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  // Holds the refresh open until answer() is called, so that all three callers arrive while it
  // runs.
  platform.backend.inject("POST /auth/refresh", { until });

  const served: string[] = [];
  const asked = ["first", "second", "third"].map(async (name) => {
    const token = await getAccessToken();
    served.push(name);
    // Asking again at once must not start another round.
    return [token, await getAccessToken()];
  });
  answer();
  // Three callers asked twice each; a set of size 1 means that all six answers were the same
  // token.
  const tokens = new Set((await Promise.all(asked)).flat());

  expect(served).toEqual(["first", "second", "third"]);
  // Matching against a list of one also proves that exactly one refresh was sent, and that it
  // carried the old token.
  expect(refreshes()).toMatchObject([{ token: oldToken, body: { provider: "users" } }]);
  expect(tokens.size).toBe(1);
  const { username, data } = await CredentialStore.readUser();
  expect(username).toBe("sophea");
  expect(tokens).toContain(data.access_token);
  expect(tokens).not.toContain(oldToken);
});

test("an expired token is still renewed", async () => {
  const token = await signIn(1);
  // Two hours pass for a token that had one, so it is an hour past its end.
  platform.backend.clock.advance(2 * 3_600_000);
  expect(await getAccessToken()).not.toBe(token);
});

// The first case fails as a request, the other two in parse, because NewToken demands a nonempty
// access_token. All three reject the renewal in the same way.
test.each<[string, Parameters<typeof platform.backend.inject>[1]]>([
  ["fails", { status: 500 }],
  ["is answered without a token", { status: 200, body: {} }],
  ["is answered with nothing to sign in by", { status: 200, body: { access_token: "" } }],
])(
  "while renewing %s, a token that is still good serves on, and the next request tries again",
  async (_, answer) => {
    const token = await signIn(1);
    platform.backend.inject("POST /auth/refresh", answer);
    // Both callers share one failed renewal and fall back to the old token. The failure ends that
    // round, so the next call sends a second refresh, which makes two in all.
    expect(await Promise.all([getAccessToken(), getAccessToken()])).toEqual([token, token]);
    expect((await CredentialStore.readUser()).data.access_token).toBe(token);
    expect(await getAccessToken()).not.toBe(token);
    expect(refreshes()).toHaveLength(2);
  },
);

// A good token is waited for 3 seconds and then serves on. An expired one is waited for 10
// seconds, and then there is nothing to send.
test.each([
  [1, "serves on"],
  [-1, "is gone"],
])("with %i hours left, a silent server keeps nobody waiting: the token %s", async (left) => {
  const token = await signIn(left);
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("POST /auth/refresh", { until });
  // Not awaited yet, because it can only settle once the timers have been advanced.
  const headers = getAuthorizationHeader();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await headers).toEqual(left > 0 ? { Authorization: `Bearer ${token}` } : {});

  answer(); // It is used once it comes.
  await waitFor(async () => expect(await getAccessToken()).not.toBe(token));
  // The renewal stays registered until the server answers, not just until the callers stop
  // waiting, so asking in the meantime sends no second refresh.
  expect(refreshes()).toHaveLength(1);
});

test("without a good token, or with one that the server refuses, requests go out as a guest's", async () => {
  // An expired token has nothing to fall back on, so a failed refresh leaves no header at all.
  await signIn(-1);
  platform.backend.inject("POST /auth/refresh", { status: 500 });
  expect(await getAuthorizationHeader()).toEqual({});
  await signIn(1);
  // By the clock this token has an hour left, but a refusal counts for more than the clock, unlike
  // the 500 in the tests above.
  platform.backend.inject("POST /auth/refresh", { status: 401 });
  expect(await getAuthorizationHeader()).toEqual({});
});

test("a token renewed for someone who has left is not given to whoever came after", async () => {
  await signIn(1);
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("POST /auth/refresh", { until });
  const late = getAccessToken();
  await CredentialStore.clearUser();
  await signIn(1);
  // Renewals are kept by old token, so the second sign-in gets a renewal of its own.
  const next = await getAccessToken(); // Doesn't wait for the other's.
  answer();
  expect(await late).not.toBe(next);
  // The late answer must not overwrite the credentials stored since; updateAccessToken is told
  // which old token it replaces.
  expect(await getAccessToken()).toBe(next);
});

test("the bare client sends the stored token as it is, and nothing else", async () => {
  // One hour left would make getAccessToken renew, so the empty list of refreshes at the end shows
  // that this client doesn't go through it.
  const token = await signIn(1);
  await RequestClients.withAuth.get("/api/v1/settings/app");
  await CredentialStore.clearUser();
  await RequestClients.withAuth.get("/api/v1/settings/app");

  const [signedIn, guest] = platform.backend.received.map(({ headers }) => headers);
  expect(signedIn?.authorization).toBe(`Bearer ${token}`);
  expect(signedIn).not.toHaveProperty("client-id");
  // A guest's header is still sent, with no token after the word; trim makes the check independent
  // of a trailing space.
  expect(guest?.authorization?.trim()).toBe("Bearer");
  expect(refreshes()).toEqual([]);
});
