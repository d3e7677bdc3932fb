import { expect, navigate, opened, test } from "./test";

test("a ride is booked in three touches, goes round, and is followed from the acceptance to its rating", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Taxi", exact: true }).click();
  // Until the app knows of an offer, it passes over the driver's answer.
  const offered = async () => (await page.waitForResponse(/taxi\/dispatch\/driver/)).finished();
  const first = offered();
  await page.getByRole("button", { name: "Book Now" }).click();
  await opened(page, "TaxiDispatchingScreen");
  await expect(page.getByText("Connecting to driver")).toBeVisible();
  await first;
  const second = offered();
  backend.clock.advance(5000); // The first driver declines.
  await second;
  backend.clock.advance(5000);
  expect(await opened(page, "TaxiOnTripScreen")).toMatchObject({
    requestParam: { drops: [], payment: "Cash" },
    serviceId: 21,
  });

  await expect(page.getByText("Driver Accepted")).toBeVisible();
  await expect.poll(() => backend.notifications.members("taxi-1").size).toBe(1);
  const goOn = backend.actions.get("The newest taxi ride moves on")!;
  goOn();
  await expect(page.getByText("Your driver has arrived")).toBeVisible();
  goOn();
  await expect(page.getByText("You are currently on a trip")).toBeVisible();
  goOn();
  await opened(page, "TaxiHistoryDetailScreen");
  await expect(page.getByRole("button", { name: "Submit" })).toBeVisible();
  await page.getByRole("radio", { name: "5" }).last().click();
  await page.getByRole("button", { name: "Submit" }).click();
  await expect(page.getByText("Thank you for your rating!")).toBeVisible();
  await expect(page.getByText("Total Amount in USD")).toBeVisible();
});

test("a driver's call comes before what the passenger is doing, which then goes on", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  backend.actions.get("Start or end a taxi trip")!();
  await navigate(page, "TaxiOnTripScreen", {});
  await page.getByRole("button", { name: "Give Feedback" }).click();
  const form = page.getByRole("button", { name: "Send Feedback" });
  await expect(form).toBeVisible();
  await expect.poll(() => backend.notifications.members("call-1").size).toBe(1);
  const caller = { id: 4, name: "Heng Rithy", type: "driver", phone: "012 345 678" };
  const message = { action: "incomming_call", order_no: 1, caller };
  backend.notifications.send("call-1", { message });
  await opened(page, "CallScreen");
  await expect(form).toBeHidden();
  await page.getByRole("button", { name: "Cancel" }).click(); // There is no microphone.
  await expect(form).toBeVisible();
});

test("the drop-off's card stays in sight when the panel below the map grows", async ({
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto("/");
  await navigate(page, "TaxiHomeScreen", { serviceId: 21 });
  await expect(page.getByRole("button", { name: "Book Now" })).toBeEnabled();
  backend.inject("POST /customer/taxi/estimate", { status: 500, lasts: true });
  // It may stand outside the map's window.
  await page.getByRole("button", { name: /^Monivong Bridge/ }).dispatchEvent("click");
  await expect(page.getByRole("button", { name: "Retry" })).toBeVisible();
  // A covered button can't be clicked.
  await page.getByRole("button", { name: /^End/ }).click();
  await opened(page, "TaxiEditDropsScreen");
});
