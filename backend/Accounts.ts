import { randomInt } from "node:crypto";

import type { Clock } from "./Clock";
import type { Pictures } from "./pictures/Pictures";
import { seal, unseal } from "./seal";
import { people } from "./world";

/** The account's public record, as the app gets it at sign-in. */
export interface User {
  id: number;
  first_name: string;
  last_name: string;
  fullname: string;
  email: string;
  /** National, without the leading 0. */
  phone: string;
  phone_display: string;
  country_code: string;
  image: string;
  [field: string]: unknown;
}

export interface Account {
  id: number;
  /** Empty for those who sign in with a provider only. */
  password: string;
  user: User;
  suspended?: boolean;
}

export type Person = Pick<User, "first_name" | "last_name" | "email" | "phone" | "country_code">;

interface Device {
  device_type: string;
  device_name: string;
  device_uuid: string;
  /** Its push token. */
  device_token: string;
}

/** One sign-in of one device. */
export interface Session extends Device {
  id: number;
  accountId: number;
  created_date: string;
}

interface Token {
  kind: "access";
  /** Both are carried along for a platform that has started anew since. */
  session: Session;
  account: Account;
  expiresAt: number;
}

const digits = (text: string | number) => String(text).replace(/\D/g, "");

/** The same for "+855 012 345 678" and 85512345678. */
export const fullNumber = (countryCode: string | number, phone: string | number) =>
  digits(countryCode) + digits(phone).replace(/^0+/, "");

/** A record's fields for a number, which is shown with its dialling code first. */
export function phoneFields(countryCode: string | number, number: string) {
  const country_code = `+${digits(countryCode)}`;
  const phone = digits(number).replace(/^0+/, "");
  const groups = phone.replace(/(\d\d)(\d{3})(\d+)/, "$1 $2 $3");
  return { phone, country_code, phone_display: `${country_code} ${groups}` };
}

/** As Cambodians write it. */
export const fullName = ({ first_name, last_name }: Pick<User, "first_name" | "last_name">) =>
  `${last_name} ${first_name}`;

/** Who has an account, and the tokens that speak for them. */
export class Accounts {
  readonly all: Account[] = [];
  readonly sessions: Session[] = [];
  /** The one-time code that every phone and mailbox gets. */
  readonly code = String(randomInt(100_000, 1_000_000));
  #ended = new Set<number>();

  constructor(
    private clock: Clock,
    pictures: Pictures,
  ) {
    for (const { id, password, face, ...person } of people) {
      const { user } = this.add({ country_code: "+855", ...person }, password, id);
      user.image = pictures.icon(face);
      user.register_date_raw = "2025-03-12";
    }
  }

  /** Those that people can sign in to with a password, to try the app. */
  get forDemo() {
    return this.all.filter(({ password }) => password);
  }

  add(person: Person, password = "", id = randomInt(1000, 1e9)) {
    const { first_name, last_name, email, country_code } = person;
    const account: Account = {
      id,
      password,
      user: {
        id,
        first_name,
        last_name,
        fullname: fullName(person),
        email,
        ...phoneFields(country_code, person.phone),
        image: "",
        register_date_raw: this.clock.text().slice(0, 10),
      },
    };
    this.all.push(account);
    return account;
  }

  /** Whose an order, a ride or a parcel is. */
  ownerOf = ({ accountId }: { accountId: number }) => this.all.find(({ id }) => id === accountId);

  /** @param number With its dialling code; see `fullNumber`. */
  withPhone = (number: string) =>
    this.all.find(({ user }) => fullNumber(user.country_code, user.phone) === number);

  withEmail = (email: string) =>
    this.all.find(({ user }) => email && user.email.toLowerCase() === email.trim().toLowerCase());

  /** Signs an account in, the first demo account if none is given. */
  signIn(account = this.all[0]!, device: Partial<Device> = {}, days = 30) {
    const session: Session = {
      device_type: "android",
      device_name: "",
      device_uuid: "",
      device_token: "",
      ...device,
      id: randomInt(1, 1e9),
      accountId: account.id,
      created_date: this.clock.text(),
    };
    this.sessions.push(session);
    return this.#grant(account, session, days);
  }

  /** A new token for the same sign-in, also when the old one has expired. */
  renew(token: string, days = 30) {
    const known = this.#open(token);
    return known && this.#grant(known.account, known.session, days);
  }

  signOut(session: Session) {
    this.#ended.add(session.id);
    const index = this.sessions.indexOf(session);
    if (index >= 0) this.sessions.splice(index, 1);
  }

  signOutAll(account: Account) {
    for (const session of this.sessions.filter(({ accountId }) => accountId === account.id))
      this.signOut(session);
  }

  /** Whose token it is, unless it is unknown, has expired or was signed out. */
  find(token = "") {
    return this.#current(token)?.account;
  }

  /** The sign-in to which a token belongs. */
  session(token = "") {
    return this.#current(token)?.session;
  }

  #grant(account: Account, session: Session, days: number) {
    const expires_in = days * 86_400;
    const expiresAt = this.clock.now + expires_in * 1000;
    const token: Token = { kind: "access", session, account, expiresAt };
    return { access_token: seal(token), expires_in };
  }

  #current(token: string) {
    const known = this.#open(token);
    return known && known.expiresAt > this.clock.now ? known : undefined;
  }

  #open(text: string) {
    const token = unseal(text) as Token | undefined;
    if (token?.kind !== "access" || this.#ended.has(token.session.id)) return undefined;
    const keep = <Entry extends { id: number }>(list: Entry[], entry: Entry) => {
      const known = list.find(({ id }) => id === entry.id);
      if (!known) list.push(entry);
      return known ?? entry;
    };
    return {
      account: keep(this.all, token.account),
      session: keep(this.sessions, token.session),
      expiresAt: token.expiresAt,
    };
  }
}
