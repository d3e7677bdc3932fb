import { numberOrZero } from "@/core/utils/money";

type Count = number | string | null | undefined;

/** What stands beside a number of points: "1 point", but "0 points". */
export const pointsLabel = (count: Count) => (String(count) === "1" ? "point" : "points");

/** Beside what an action earns, "+0 point" reads as nothing. */
export const earnedLabel = (count: Count) => (numberOrZero(count) > 1 ? "points" : "point");
