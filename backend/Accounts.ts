import { randomBytes, randomInt } from "node:crypto";

import type { Clock } from "./Clock";
import { people } from "./world";

/** The account's public record, as the app gets it at sign-in. */
export interface User {
  id: number;
  first_name: string;
  last_name: string;
  fullname: string;
  email: string;
  phone: string;
  phone_display: string;
  country_code: string;
  image: string;
  [field: string]: unknown;
}

export interface Account {
  id: number;
  password: string;
  user: User;
}

interface Token {
  accountId: number;
  expiresAt: number;
}

/** Who has an account, and the tokens that speak for them. */
export class Accounts {
  readonly all: Account[];
  /** The one-time code that every phone gets. */
  readonly code = String(randomInt(100_000, 1_000_000));
  readonly tokens = new Map<string, Token>();

  constructor(private clock: Clock) {
    this.all = people
      .filter(({ password }) => password)
      .map(({ id, password = "", first_name, last_name, phone, email }) => ({
        id,
        password,
        user: {
          id,
          first_name,
          last_name,
          fullname: `${first_name} ${last_name}`,
          email,
          phone,
          phone_display: `0${phone.replace(/(\d\d)(\d{3})(\d+)/, "$1 $2 $3")}`,
          country_code: "+855",
          image: "",
        },
      }));
  }

  /** Signs an account in, the first demo account if none is given. */
  signIn(account = this.all[0]!, days = 30) {
    const token = randomBytes(24).toString("base64url");
    const seconds = days * 86_400;
    this.tokens.set(token, { accountId: account.id, expiresAt: this.clock.now + seconds * 1000 });
    return { access_token: token, expires_in: seconds };
  }

  /** Whose token it is, unless it is unknown or has expired. */
  find(token = "") {
    const entry = this.tokens.get(token);
    if (!entry || entry.expiresAt <= this.clock.now) return undefined;
    return this.all.find(({ id }) => id === entry.accountId);
  }
}
