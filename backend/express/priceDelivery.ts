import { sum, toCents } from "../money";
import { lengthOfRoad } from "../routeWalk";
import { discountOf } from "./coupons";
import type { Delivery, Drop } from "./Delivery";
import { hasPlace } from "./Delivery";
import { chargeFor, fareFor, servicesOf } from "./offers";

type Priced = Pick<Delivery, "pickup" | "drops" | "vehicleId" | "coupon" | "apply_wallet">;

/** The way back is cheaper: the driver knows it already. */
const returnShare = 0.6;

const legOf = ({ pickup, drops, vehicleId }: Priced, drop: Drop, index: number) => {
  const from = index ? drops[index - 1]! : pickup;
  const metres = hasPlace(from) && hasPlace(drop) ? lengthOfRoad(from, drop) : 0;
  const fare = fareFor(vehicleId, metres) * (drop.isReturn ? returnShare : 1);
  const { charge, label } = chargeFor(drop.collect_amount);
  const total = sum([fare, ...servicesOf(drop.additional).map(({ price }) => price)]);
  return { drop, total, charge: toCents(charge), label };
};

/** What a delivery costs, leg by leg, and who pays it. */
export function priceDelivery(delivery: Priced, balance = 0) {
  const legs = delivery.drops.map((drop, index) => legOf(delivery, drop, index));
  const original = sum(legs.flatMap(({ total, charge }) => [total, charge]));
  const sendersShare = sum(
    legs.flatMap(({ drop, total, charge }) => (drop.isPaidBySender ? [total, charge] : [])),
  );
  const discount = Math.min(discountOf(delivery.coupon, original), sendersShare);
  const owed = toCents(sendersShare - discount);
  const fromWallet = delivery.apply_wallet ? Math.min(balance, owed) : 0;
  return {
    legs,
    original,
    discount,
    fromWallet,
    /** What is left for the sender to pay. */
    forSender: toCents(owed - fromWallet),
    /** What is left to pay in all. */
    total: toCents(original - discount - fromWallet),
  };
}
