import { authenticateAsync } from "expo-local-authentication";

import { biometrics } from "./biometrics";

jest.mock("expo-local-authentication", () => ({
  AuthenticationType: {},
  // Somebody who knows the phone's unlock code, and whose finger it doesn't know.
  authenticateAsync: jest.fn(async ({ disableDeviceFallback }) => ({
    success: !disableDeviceFallback,
  })),
}));

test("the phone's unlock code confirms no payment", async () => {
  expect(await biometrics.confirm("Pay")).toBe(false);
  jest.mocked(authenticateAsync).mockResolvedValueOnce({ success: true });
  expect(await biometrics.confirm("Pay")).toBe(true);
});
