/*
 * Describes what a person gets for points: kind tells which other fields there are, and Redemption
 * adds the fields that every variant shares.
 */
import type { Offer } from "./offers";

/**
 * Check kind before reading anything else, as it is the only field that all variants have.
 */
export type Got =
  | { kind: "reward" | "coupon"; offer: Offer; storeId?: number; isCoupon?: boolean }
  | { kind: "plan"; offer: Offer }
  | { kind: "donation"; donee: { name: string; image: string; logo: string }; amount: number }
  | { kind: "lucky-draw"; drawId: number; entries: number }
  | { kind: "lucky-draw-winner"; vouchers: number };

/** Something that a person has got for points. */
export type Redemption = Got & {
  id: number;
  point: number;
  at: number;
  code: string;
  isClaimed?: boolean;
};
