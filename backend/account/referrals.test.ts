/*
 * Checks that a host is rewarded once for a friend, however many orders follow.
 */
import { withBackend } from "../../jest/withBackend";
import { isOver } from "../orders/Order";
import orderBook from "../orders/orders";
import { pointsOf } from "../rewards/rewardPoints";
import { invitationOf, welcomeFriend } from "./referrals";

const platform = withBackend();

test("an invitation brings its points with the friend's first order, and no more after that", () => {
  const { backend } = platform;
  const [, host, friend] = backend.accounts.all;
  welcomeFriend(backend, friend!, invitationOf(host!).ref_code);
  const before = pointsOf(backend, host!);
  const running = backend.state(orderBook).orders.filter((order) => !isOver(order));
  // Each entry is the gain since the start, not since the order before. So 100 twice means that
  // the first order brought the points and the second none.
  const gained = running.slice(0, 2).map((order) => {
    order.accountId = friend!.id;
    while (!isOver(order)) backend.actions.get("The newest order moves on")!();
    return pointsOf(backend, host!) - before;
  });
  expect(gained).toEqual([100, 100]);
});
