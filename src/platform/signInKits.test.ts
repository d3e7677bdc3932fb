/*
 * Runs the phone's Google and Facebook sign-in against mocked kits. The mocks record what they are
 * asked in mockSteps and mockFacebook, so the tests can check the order of calls and the arguments
 * as well as the account that comes back.
 */
import { GoogleSignin } from "@react-native-google-signin/google-signin";
import { NativeModules, Platform } from "react-native";

import { signInKits } from "./signInKits";

/**
 * Jest lifts the mock factories above the imports and lets them refer only to outer variables
 * whose names begin with "mock".
 */
const mockSteps: string[] = [];
jest.mock("@react-native-google-signin/google-signin", () => ({
  statusCodes: {},
  isErrorWithCode: () => false,
  GoogleSignin: {
    configure() {},
    hasPlayServices: async () => true,
    signOut: jest.fn(async () => void mockSteps.push("forget")),
    signIn: async () => {
      mockSteps.push("choose");
      return { data: { user: { email: "maly@example.com" } } };
    },
    getTokens: async () => ({ idToken: "id", accessToken: "access" }),
  },
}));

const mockFacebook = { asked: [] as unknown[][] };
jest.mock("react-native-fbsdk-next", () => ({
  LoginManager: {
    logOut() {},
    async logInWithPermissions(...options: unknown[]) {
      mockFacebook.asked.push(options);
      return { isCancelled: false };
    },
  },
  AccessToken: { getCurrentAccessToken: async () => ({ accessToken: "for everything" }) },
  AuthenticationToken: {
    getAuthenticationTokenIOS: async () => ({ authenticationToken: "limited" }),
  },
}));
jest.mock("expo-crypto", () => ({
  CryptoDigestAlgorithm: {},
  randomUUID: () => String(Math.random()),
  // Keeps the text readable in its hash, so a test can tell which nonce was hashed.
  digestStringAsync: async (_: unknown, text: string) => `hash of ${text}`,
}));

test("Google asks for an account each time, also where somebody has signed in before", async () => {
  expect(await signInKits.google([])).toMatchObject({ email: "maly@example.com" });
  expect(mockSteps).toEqual(["forget", "choose"]);

  // A failed sign-out must not stop the sign-in that follows it.
  jest.mocked(GoogleSignin.signOut).mockRejectedValueOnce(new Error("offline"));
  expect(await signInKits.google([])).toMatchObject({ credential: { idToken: "id" } });
});

test("on iPhones Facebook proves who somebody is without an access token", async () => {
  // Without this native module signInKits.facebook throws before it loads the kit. The first call
  // runs before the platform is set to iOS, and so takes the access token's path.
  NativeModules.FBLoginManager = {};
  expect(await signInKits.facebook()).toEqual({
    credential: { provider: "facebook", accessToken: "for everything" },
  });
  jest.replaceProperty(Platform, "OS", "ios");
  const account = await signInKits.facebook();
  expect(account).toEqual({
    credential: { provider: "facebook", idToken: "limited", nonce: expect.any(String) },
  });
  const nonce = account?.credential && "nonce" in account.credential && account.credential.nonce;
  // Facebook is given only the hash, while the credential carries the nonce itself.
  expect(mockFacebook.asked.at(-1)).toEqual([expect.anything(), "limited", `hash of ${nonce}`]);
});
