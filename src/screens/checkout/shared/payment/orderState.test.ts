/*
 * Checks how `isOrderPaid` reads an order's status code, with the order's detail injected into a
 * test backend.
 */
import { withBackend } from "../../../../../jest/withBackend";
import { isOrderPaid } from "./orderState";

const platform = withBackend();

// `undefined` is a result of its own: 14 must not be read as unpaid, as 11 is.
test.each([
  ["placed", 1, true],
  ["declined by the bank", 11, false],
  ["never paid for", 12, false],
  ["pending, which tells nothing", 14, undefined],
  ["cancelled", 8, false],
])("whether an order is paid that is %s", async (_, status_code, expected) => {
  await platform.signIn();
  const body = { data: { order_id: 7, status_code } };
  platform.backend.inject("GET /customer/order/history/detail/7", { status: 200, body });
  expect(await isOrderPaid(7)).toBe(expected);
});
