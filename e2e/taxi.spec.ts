import { expect, opened, test } from "./test";

test("a ride is booked in three touches, goes round, and opens once a driver accepts", async ({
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
});
