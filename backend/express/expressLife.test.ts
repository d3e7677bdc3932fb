/*
 * Moves parcels with the same actions that the control page offers, and compares the owner's
 * wallet before and after.
 */
import { withBackend } from "../../jest/withBackend";
import { balanceOf } from "../wallet/wallet";
import { isOver } from "./Delivery";
import parcels from "./express";

const platform = withBackend();

test("cash that a driver collects, and what a cancelled parcel has cost, go into the wallet", () => {
  const { backend } = platform;
  const { actions, accounts } = backend;
  const { deliveries } = backend.state(parcels);
  const balance = () => balanceOf(backend, accounts.all[0]!);
  const running = deliveries.find(({ status }) => status === "delivering")!;
  const before = balance();
  // Each call hurries one step, so it takes several until the last drop is reached.
  while (!isOver(running)) actions.get("The newest parcel moves on")!();
  expect(balance() - before).toBeCloseTo(18.5);

  const waiting = deliveries.findLast((delivery) => !isOver(delivery))!;
  // Set by hand, to have something to give back: 18.5 + 2 = 20.5.
  waiting.fromWallet = 2;
  actions.get("The office cancels the newest parcel")!();
  expect(balance() - before).toBeCloseTo(20.5);
});
