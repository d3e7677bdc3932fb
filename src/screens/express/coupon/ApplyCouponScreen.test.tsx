/*
 * Runs the coupon screen against a simulated backend, from typing a code to handing the coupon
 * back, and counts the requests made on the way. The steps build on each other: the coupon found
 * in the middle is the one pressed at the end.
 */
import { focusManager } from "@tanstack/react-query";
import { act, fireEvent, screen } from "@testing-library/react-native";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import ApplyCouponScreen from "./ApplyCouponScreen";

const platform = withBackend();

test("a typed code is checked for the vehicle once the typing rests, and handed back", async () => {
  await platform.signIn();
  const onSuccess = jest.fn();
  const offered = { code: "MORNING", discount: "$1" };
  renderScreen("DeliveryApplyCouponScreen", ApplyCouponScreen, {
    type: "ride",
    vehicleId: 1,
    onSuccess,
    coupons: [offered],
  });
  const field = await screen.findByPlaceholderText("Enter Coupon Code");
  fireEvent.changeText(field, "comf");
  // Follows the change before it within the pause, so "comf" is never asked for.
  fireEvent.changeText(field, "comfort1"); // For cars only.
  await screen.findByText("This code is not valid for this ride.");
  expect(screen.queryByText("MORNING")).toBeNull();

  // The first check of this code fails, so that typing it anew has something to repeat.
  platform.backend.inject("GET /customer/coupon/ride20/vehicle/1/ride", { hangUp: true });
  fireEvent.changeText(field, " ride20 ");
  await screen.findByText("No internet access");
  // The text changes and comes back within the pause: the code is the one asked before, and only
  // its error makes the screen ask again.
  fireEvent.changeText(field, "ride2");
  fireEvent.changeText(field, "ride20");
  await screen.findByText("RIDE20");
  // Set up so that a request on regaining focus would fail; the list of routes below shows that
  // none is made.
  platform.backend.inject("GET /customer/coupon/ride20/vehicle/1/ride", { hangUp: true });
  await act(async () => {
    focusManager.setFocused(false);
    focusManager.setFocused(true); // Such as after a look at the message with the code.
    await new Promise((done) => setTimeout(done, 200));
  });
  fireEvent.changeText(field, ""); // What was found stays, above what is on offer.
  await screen.findByText("MORNING");
  fireEvent.press(screen.getByText("RIDE20"));
  expect(onSuccess).toHaveBeenCalledWith(
    expect.objectContaining({ code: "RIDE20", isManual: true }),
  );
  const asked = platform.backend.received
    .map(({ route }) => route)
    .filter((one) => /coupon/.test(one));
  // One request for the refused code and two for ride20, the failed one and its repeat.
  expect(asked).toEqual([
    "GET /customer/coupon/comfort1/vehicle/1/ride",
    "GET /customer/coupon/ride20/vehicle/1/ride",
    "GET /customer/coupon/ride20/vehicle/1/ride",
  ]);
});
