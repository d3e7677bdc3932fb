import type { Account } from "./Accounts";

/**
 * What each account has of its own, made when it is first asked for:
 * `seed: () => ({ cards: new ByAccount(({ id }) => (id === 1 ? [visa] : [])) })`, then
 * `backend.own(c, cards)` gives the cards of whoever asks.
 */
export class ByAccount<Value> {
  #values = new Map<number, Value>();

  constructor(private make: (account: Account) => Value) {}

  of(account: Account): Value {
    if (!this.#values.has(account.id)) this.#values.set(account.id, this.make(account));
    return this.#values.get(account.id) as Value;
  }
}
