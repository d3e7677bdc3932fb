import { GoogleSignin } from "@react-native-google-signin/google-signin";

import { signInKits } from "./signInKits";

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

test("Google asks for an account each time, also where somebody has signed in before", async () => {
  expect(await signInKits.google([])).toMatchObject({ email: "maly@example.com" });
  expect(mockSteps).toEqual(["forget", "choose"]);

  jest.mocked(GoogleSignin.signOut).mockRejectedValueOnce(new Error("offline"));
  expect(await signInKits.google([])).toMatchObject({ credential: { idToken: "id" } });
});
