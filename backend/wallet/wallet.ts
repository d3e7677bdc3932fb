/*
 * Keeps a list of movements by account and works the balance out from it, with no stored total to
 * keep in step. New movements enter through payIntoWallet; payFromWallet first compares the amount
 * with balanceOf and then hands it on with its sign turned. The two routes read the same lists,
 * one for the balance and the filter choices, the other for the history in pages.
 */
import type { Account } from "../Accounts";
import { type Bilingual, fail, paged, say } from "../answers";
import { type Backend, feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { toCents } from "../money";
import { type Movement, movementKinds } from "./Movement";
import { pastMovements } from "./pastMovements";

/** As the app shows it: "1,250.50". */
const toText = (amount: number) =>
  amount.toLocaleString("en-US", { minimumFractionDigits: 2, maximumFractionDigits: 2 });

const filters = {
  type: {
    credit: { en: "Money in", km: "ប្រាក់ចូល" },
    debit: { en: "Money out", km: "ប្រាក់ចេញ" },
  },
  for: movementKinds,
};

/** What people have in their wallets, as the sum of what went in and out. */
const wallet = feature({
  seed: ({ clock }) => ({
    /** The newest first. */
    movements: new ByAccount((account) => pastMovements(account, clock.now)),
  }),

  start(backend) {
    const { api } = backend;

    api.get("/customer/wallet/current", (c) => {
      // Turns { credit: { en: "Money in", ... } } into [{ value: "credit", label: "Money in" }]
      // for English; the value is what the history route compares its filter with.
      const options = (texts: Record<string, Bilingual>) =>
        Object.entries(texts).map(([value, text]) => ({ value, label: say(c, text) }));
      return c.json({
        total_amount: toText(balanceOf(backend, backend.account(c))),
        filter: { type: options(filters.type), for: options(filters.for) },
        allow_withdrawal: true,
      });
    });

    api.get("/customer/wallet/history", (c) => {
      const { type, for: kind } = c.req.query();
      // An absent or empty filter keeps the whole list. For "debit" an amount of -5 gives false
      // === false and stays, while 5 gives true === false and goes.
      const list = backend
        .own(c, backend.state(wallet).movements)
        .filter((movement) => !type || movement.amount > 0 === (type === "credit"))
        .filter((movement) => !kind || movement.kind === kind);
      // The sign moves into the type, so -5 reads "Debit" and "5.00".
      return paged(c, list, 10, {}, ({ no, amount, description, at, store, order }) => ({
        order_no: order?.no ?? no,
        order_id: order?.id ?? null,
        type: amount > 0 ? "Credit" : "Debit",
        amount: toText(Math.abs(amount)),
        description: say(c, description),
        store_name: store ? say(c, store) : null,
        date: backend.clock.textOf(at).slice(0, 16),
      }));
    });
  },
});

export default wallet;

/** Dollars in the person's wallet. */
export const balanceOf = (backend: Backend, account: Account) =>
  toCents(
    backend
      .state(wallet)
      .movements.of(account)
      .reduce((sum, { amount }) => sum + amount, 0),
  );

/** What the history shows beside the amount and the description. */
type About = Partial<Pick<Movement, "kind" | "store" | "order">>;

/**
 * Puts money into the person's wallet:
 * `payIntoWallet(backend, account, 5, { en: "Refund", km: "សងប្រាក់វិញ" }, { kind: "order", order })`.
 */
export function payIntoWallet(
  backend: Backend,
  account: Account,
  amount: number,
  description: Movement["description"],
  { kind = "purchase", ...about }: About = {},
) {
  // A negative amount passes here, as payFromWallet needs; one that toCents makes 0 leaves no line
  // in the history.
  if (!toCents(amount)) return;
  const movements = backend.state(wallet).movements.of(account);
  // The number counts on from the list's length before the insertion: with 18 movements, account 1
  // gets W-10019. Numbers stay distinct as long as movements aren't removed.
  movements.unshift({
    no: `W-${account.id}${String(movements.length + 1).padStart(4, "0")}`,
    amount: toCents(amount),
    description,
    at: backend.clock.now,
    kind,
    ...about,
  });
}

/** Takes it out, or refuses the request when there isn't enough. */
export function payFromWallet(
  backend: Backend,
  account: Account,
  amount: number,
  description: Movement["description"],
  about?: About,
) {
  // An amount equal to the balance passes and leaves 0.
  if (amount > balanceOf(backend, account))
    fail(422, { en: "Your wallet doesn't hold enough.", km: "កាបូបលុយរបស់អ្នកមិនមានប្រាក់គ្រប់គ្រាន់ទេ។" });
  payIntoWallet(backend, account, -amount, description, about);
}
