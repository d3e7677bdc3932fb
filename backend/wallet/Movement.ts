import type { Bilingual } from "../answers";

/** What the history can be narrowed to. */
export const movementKinds = {
  top_up: { en: "Top-ups", km: "ការបញ្ចូលប្រាក់" },
  order: { en: "Orders", km: "ការកុម្ម៉ង់" },
  ride: { en: "Rides", km: "ការធ្វើដំណើរ" },
  transfer: { en: "Transfers", km: "ការផ្ទេរប្រាក់" },
  withdrawal: { en: "Withdrawals", km: "ការដកប្រាក់" },
  purchase: { en: "Purchases", km: "ការទិញ" },
} satisfies Record<string, Bilingual>;

export type MovementKind = keyof typeof movementKinds;

/** Money that has gone into a wallet, or out of it. */
export interface Movement {
  no: string;
  /** In dollars; below 0 for what went out. */
  amount: number;
  description: Bilingual | string;
  at: number;
  kind: MovementKind;
  store?: Bilingual | string;
  /** The order that it was for. */
  order?: { id: number; no: string };
}
