/*
 * Takes withdrawals out of the wallet at once and decides on them three minutes later. A request
 * needs a bank of the person's with an account number, then payFromWallet takes the amount and the
 * withdrawal joins the front of the list. The delayed callback changes that same entry to approved
 * or declined, and a decline pays the amount back. Two actions set state.approves, which the
 * callback reads.
 */
import type { Account } from "../Accounts";
import { type Bilingual, fail, found, number, paged, read, say, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { day } from "../Clock";
import { payFromWallet, payIntoWallet } from "./wallet";

interface Bank {
  slug: string;
  name: string;
  /** The person's own there. */
  account_number: string;
}

interface Withdrawal {
  id: number;
  at: number;
  amount: number;
  bank: string;
  /**
   * Set when the withdrawal is declined; the history shows it in place of the bank's name.
   */
  description?: Bilingual;
  status: "submitted" | "approved" | "declined";
}

const banksOf = ({ id }: Account): Bank[] => [
  { slug: "riverside", name: "Riverside Bank", account_number: id === 1 ? "000 123 307" : "" },
  { slug: "lotus", name: "Golden Lotus Bank", account_number: "" },
  { slug: "mekong", name: "Mekong Savings", account_number: id === 1 ? "1200-4471-93" : "" },
  { slug: "tonle", name: "Tonle Microfinance", account_number: "" },
];

const declined = {
  en: "The account number doesn't belong to you. The money is back in your wallet.",
  km: "លេខគណនីនេះមិនមែនជារបស់អ្នកទេ។ ប្រាក់បានត្រឡប់ទៅកាបូបលុយវិញហើយ។",
};

/** Pays out what people have in their wallets, a few minutes after they ask. */
export default feature({
  // Account 1 starts with ids 100 down to 83. Index 2, for example, is id 98, 34 + 22 = 56 days
  // back, 15 dollars to Riverside Bank, and declined, as are indexes 8 and 14.
  seed: ({ clock }) => ({
    banks: new ByAccount(banksOf),
    /** The newest first. */
    withdrawals: new ByAccount(({ id }): Withdrawal[] =>
      id === 1
        ? Array.from({ length: 18 }, (_, index) => ({
            id: 100 - index,
            at: clock.now - (34 + index * 11) * day,
            amount: [20, 35.5, 15, 60][index % 4]!,
            bank: index % 3 ? "Riverside Bank" : "Mekong Savings",
            status: index % 6 === 2 ? "declined" : "approved",
            description: index % 6 === 2 ? declined : undefined,
          }))
        : [],
    ),
    /** What the next decision is. */
    approves: true,
  }),

  start(backend, state) {
    const { actions, api, clock } = backend;

    // Also decides withdrawals that are already waiting, since the flag is read at the end of the
    // wait.
    actions.set("Approve withdrawals", () => (state.approves = true));
    actions.set("Decline withdrawals", () => (state.approves = false));

    api.get("/user/banks", (c) => c.json({ data: backend.own(c, state.banks) }));

    api.post("/user/banks/update", async (c) => {
      const { slug, account_number } = await read(c, { slug: text, account_number: text });
      const bank = backend.own(c, state.banks).find((one) => one.slug === slug);
      if (!/^[\d -]{6,20}$/.test(account_number))
        fail(422, {
          en: "An account number has 6 to 20 digits.",
          km: "លេខគណនីមានពី 6 ដល់ 20 ខ្ទង់។",
        });
      // Changes the entry kept in the state, so later withdrawals find the number. An unknown slug
      // leaves bank undefined, which found is there to refuse.
      found(bank, "Bank").account_number = account_number;
      return c.json({ data: bank });
    });

    api.get("/wallet/withdrawal/history", (c) =>
      paged(c, backend.own(c, state.withdrawals), 15, {}, (one) => ({
        id: one.id,
        date: clock.textOf(one.at).slice(0, 16),
        request: one.amount.toFixed(2),
        approve: one.status === "approved" ? one.amount.toFixed(2) : "",
        description: one.description ? say(c, one.description) : one.bank,
        status: one.status,
      })),
    );

    api.post("/wallet/withdrawal", async (c) => {
      const account = backend.account(c);
      const { amount, bank: slug } = await read(c, { amount: number, bank: text });
      const bank = found(
        state.banks.of(account).find((one) => one.slug === slug),
        "Bank",
      );
      // A bank can be in the list before it has a number; /user/banks/update fills it in.
      if (!bank.account_number) fail(422, "This bank has no account number yet.");
      if (amount < 5)
        fail(422, { en: "The least you can withdraw is $5.", km: "អ្នកអាចដកចាប់ពី $5 ឡើងទៅ។" });
      const about = { kind: "withdrawal" } as const;
      const { name } = bank;
      const description = { en: `Withdrawal to ${name}`, km: `ដកប្រាក់ទៅ ${name}` };
      // The money leaves at the request, so it can't be spent elsewhere during the wait. If there
      // isn't enough, no withdrawal gets listed.
      payFromWallet(backend, account, amount, description, about);

      const list = state.withdrawals.of(account);
      // The id counts on above the seeded ones: 18 entries give 119, an empty list 101.
      const withdrawal: Withdrawal = {
        id: 101 + list.length,
        at: clock.now,
        amount,
        bank: name,
        status: "submitted",
      };
      list.unshift(withdrawal);
      clock.after(3 * 60_000, () => {
        withdrawal.status = state.approves ? "approved" : "declined";
        // On approval nothing moves, as the money is already out. A decline adds a second
        // movement: -20 is followed by 20.
        if (state.approves) return;
        withdrawal.description = declined;
        const returned = { en: `Declined: ${description.en}`, km: `បានបដិសេធ៖ ${description.km}` };
        payIntoWallet(backend, account, amount, returned, about);
      });
      return c.json({
        message: say(c, {
          en: "We have your request, and pay it out after a check.",
          km: "យើងបានទទួលសំណើរបស់អ្នកហើយ ហើយនឹងផ្ទេរប្រាក់បន្ទាប់ពីពិនិត្យ។",
        }),
      });
    });
  },
});
