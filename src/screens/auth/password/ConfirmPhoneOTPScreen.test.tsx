/*
 * Runs the screen against a test backend and a fake clock. The first test takes a changed phone
 * number from the automatic first code through a resend to the opener's callback; the second has
 * the sending refused and looks at the alert.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import ConfirmPhoneOTPScreen from "./ConfirmPhoneOTPScreen";

jest.useFakeTimers();
const platform = withBackend();

const phone = { phone: "70111222", countryCode: "855", type: "change_phone" } as const;
const route = "POST /api/otp/v1/send";
/**
 * Filters anew at each call, so that waitFor sees requests that came in meanwhile.
 */
const sent = () => platform.backend.received.filter((request) => request.route === route);

test("a changed number is confirmed for its opener, with a new code after 45 seconds", async () => {
  const successCallback = jest.fn();
  renderScreen("ConfirmPhoneOTPScreen", ConfirmPhoneOTPScreen, {
    ...phone,
    screen: "change_phone",
    successCallback,
  });
  const resend = await screen.findByRole("link", { name: /Resend/ });
  await waitFor(() => expect(sent()).toHaveLength(1));
  // The country code and the number go out joined: 855 and 70111222 give 85570111222.
  expect(sent()[0]?.body).toMatchObject({ phone: "85570111222", type: "change_phone" });
  expect(resend).toBeDisabled();
  act(() => jest.advanceTimersByTime(44_000));
  expect(resend).toBeDisabled();
  // 44 seconds and this one make 45, at which the link opens; the press locks it again at once.
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(resend);
  expect(resend).toBeDisabled();
  await waitFor(() => expect(sent()).toHaveLength(2));

  const { code } = platform.backend.accounts;
  // Five digits are one too few, even though a code was sent.
  fireEvent.changeText(screen.getByLabelText("******"), code.slice(0, 5));
  expect(screen.getByRole("button", { name: "Continue" })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText("******"), code);
  fireEvent.press(await screen.findByRole("button", { name: "Continue", disabled: false }));
  // With no arguments listed, this also fails if the callback were given any.
  await waitFor(() => expect(successCallback).toHaveBeenCalledWith());
});

test("a code that can't be sent ends in an alert", async () => {
  const alert = jest.spyOn(Alert, "alert");
  platform.backend.inject(route, { status: 429, body: { message: "Too many codes" } });
  renderScreen("ConfirmPhoneOTPScreen", ConfirmPhoneOTPScreen, phone);
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(alert.mock.calls[0]).toMatchObject([
    "Error",
    "Fail to verify phone number: Too many codes",
    [{ text: "OK" }],
    { cancelable: false },
  ]);
});
