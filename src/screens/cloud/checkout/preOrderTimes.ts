import type { CloudEstimation } from "../shared/cloudEstimation";

/** The times from the first to the last, at a fixed step. The last one counts only if it is on a step. */
export function preOrderTimes({
  min,
  max,
  stepMn,
}: NonNullable<CloudEstimation["pre_order_date"]>) {
  const times: number[] = [];
  if (!min || !max || !stepMn || stepMn <= 0) return times;
  for (let time = min; time <= max; time += stepMn * 60_000) times.push(time);
  return times;
}
