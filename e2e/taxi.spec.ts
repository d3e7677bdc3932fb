import { expect, opened, test } from "./test";

test("a ride is booked in three touches, goes round, and is followed from the acceptance to its rating", async ({
  page,
  backend,
}) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Taxi", exact: true }).click();
  await page.getByRole("button", { name: "Book Now" }).click();
  await opened(page, "TaxiDispatchingScreen");
  const offers = () =>
    backend.received.filter(({ route }) => route.startsWith("POST /customer/taxi/dispatch/driver"));
  await expect(page.getByText("Connecting to driver")).toBeVisible();
  await expect.poll(offers).toHaveLength(1);
  backend.clock.advance(5000); // The first driver declines.
  await expect.poll(offers).toHaveLength(2);
  backend.clock.advance(5000);
  expect(await opened(page, "TaxiOnTripScreen")).toMatchObject({
    requestParam: { drops: [], payment: "Cash" },
    serviceId: 21,
  });

  await expect(page.getByText("Driver Accepted")).toBeVisible();
  const pass = async (seconds: number, text: string) => {
    backend.clock.advance(seconds * 1000);
    await expect(page.getByText(text)).toBeVisible();
  };
  await pass(46, "Your driver has arrived");
  await pass(13, "You are currently on a trip");
  backend.clock.advance(121_000);
  await opened(page, "TaxiHistoryDetailScreen");
  await expect(page.getByRole("button", { name: "Submit" })).toBeVisible();
  await page.getByRole("radio", { name: "5" }).last().click();
  await page.getByRole("button", { name: "Submit" }).click();
  await expect(page.getByText("Thank you for your rating!")).toBeVisible();
  await expect(page.getByText("Total Amount in USD")).toBeVisible();
});
