/*
 * Gives an account a wallet history from before the platform started, out of a fixed table. Each
 * row holds an age in days, and pastMovements counts it back from the given time, so the history
 * looks equally fresh at each start. Accounts without rows get an empty list.
 */
import type { Account } from "../Accounts";
import type { Bilingual } from "../answers";
import { day } from "../Clock";
import type { Movement, MovementKind } from "./Movement";

/**
 * Rows must run from the newest to the oldest, because the numbers count down along them: the 21
 * rows of account 1 become W-10021 to W-10001. Ages may be fractions, so 0.1 is 2.4 hours ago. The
 * store comes last because it is optional. A transfer between two listed accounts is written in
 * both, as the 12.5 that account 1 receives and account 2 sends 3.1 days ago.
 */
type Past = [
  daysAgo: number,
  amount: number,
  kind: MovementKind,
  en: string,
  km: string,
  store?: Bilingual,
];

const noodles = { en: "Sreymom Noodle House", km: "គុយទាវស្រីមុំ" };
const coffee = { en: "Two Sisters Coffee", km: "កាហ្វេបងប្អូនស្រី" };
const rice = { en: "Golden Rice", km: "បាយមាស" };
const basket = { en: "Green Basket", km: "ម៉ាតកន្ត្រកបៃតង" };

/**
 * "as const" fixes the length of this pair and those below, so that spreading one fills exactly
 * the en and km places of a row. A plain string array wouldn't fit the tuple.
 */
const topUp = ["Top-up with Mekong Pay", "បញ្ចូលប្រាក់តាម Mekong Pay"] as const;
const food = ["Food order", "កុម្ម៉ង់ម្ហូប"] as const;
const drinks = ["Drinks", "ភេសជ្ជៈ"] as const;
const groceries = ["Groceries", "គ្រឿងទេស និងបន្លែ"] as const;
const ride = ["Taxi ride", "ជិះតាក់ស៊ី"] as const;

/** By account id. The newest comes first. */
const past: Record<number, Past[]> = {
  1: [
    [0.1, -4.25, "order", ...food, noodles],
    [0.9, -3.1, "order", ...drinks, coffee],
    [1.2, 50, "top_up", ...topUp],
    [2, -2.4, "ride", ...ride],
    [3.1, 12.5, "transfer", "From Sok Dara: dinner on Friday", "ពី សុខ ដារ៉ា៖ អាហារពេលល្ងាចថ្ងៃសុក្រ"],
    [4, -6.8, "order", ...food, rice],
    [5.2, -5, "purchase", "Phone top-up 012 345 678", "បញ្ចូលលុយទូរស័ព្ទ 012 345 678"],
    [6.3, 6.75, "order", "Refund: the store was closing", "សងប្រាក់វិញ៖ ហាងបិទមុនម៉ោង", rice],
    [6.4, -6.75, "order", ...food, rice],
    [8, -1.9, "ride", ...ride],
    [9.1, -18.35, "order", ...groceries, basket],
    [11, -20, "transfer", "To Kim Sreyleak: birthday gift", "ទៅ គឹម ស្រីល័ក្ខ៖ កាដូខួបកំណើត"],
    [12.3, 50, "top_up", ...topUp],
    [13, -3.6, "order", ...drinks, coffee],
    [15.2, -7.45, "order", ...food, noodles],
    [17, -2.15, "ride", ...ride],
    [19.4, -10, "purchase", "Game voucher", "ប័ណ្ណហ្គេម"],
    [21, -3.25, "order", ...drinks, coffee],
    [23.3, 8, "transfer", "From Ngin Ratana", "ពី ង៉ិន រតនា"],
    [26, -11.8, "order", ...groceries, basket],
    [29.1, 65, "top_up", ...topUp],
  ],
  2: [
    [1.4, -5.2, "order", ...food, noodles],
    [3.1, -12.5, "transfer", "To Chan Sophea: dinner on Friday", "ទៅ ចាន់ សុភា៖ អាហារពេលល្ងាចថ្ងៃសុក្រ"],
    [5, -2.3, "ride", ...ride],
    [7.2, 40, "top_up", ...topUp],
  ],
};

/** What has moved before the platform started, the newest first. */
export const pastMovements = ({ id }: Account, now: number): Movement[] =>
  (past[id] ?? []).map(([daysAgo, amount, kind, en, km, store], index, all) => ({
    no: `W-${id}${String(all.length - index).padStart(4, "0")}`,
    amount,
    kind,
    description: { en, km },
    store,
    at: now - daysAgo * day,
  }));
