/*
 * Follows one waiter through overlapping engagements to show that it goes on only once none is
 * left.
 */
import { engage, untilFree } from "./engaged";

test("what opens by itself waits until nothing is under way any more", async () => {
  const opened = jest.fn();
  const endPurchase = engage("purchase");
  const endPin = engage("pin");
  void untilFree().then(opened);
  const turn = () => new Promise(setImmediate);

  endPin();
  endPin(); // Ends nothing but itself.
  await turn();
  expect(opened).not.toHaveBeenCalled();

  endPurchase();
  // The waiter has been woken but hasn't run yet; its loop finds this call and waits again.
  const endCall = engage("call"); // In the same moment.
  await turn();
  expect(opened).not.toHaveBeenCalled();

  endCall();
  await turn();
  expect(opened).toHaveBeenCalledTimes(1);
  await untilFree();
});
