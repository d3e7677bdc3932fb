import { define, is, nonempty, number, string, type, union, validate } from "superstruct";

import type { UserInfo } from "@/core/store/user";

import { amount, maybe } from "./answers";

export interface AuthResponse {
  data: UserInfo;
  access_token: string;
  /** Seconds. */
  expires_in?: number;
  pubkey?: string;
  subkey?: string;
}

const Named = type({ id: union([number(), nonempty(string())]) });

/** Without a token and a user, nobody has signed in. */
export const SignIn = type({
  data: define<UserInfo>("user", (value) => is(value, Named)),
  access_token: nonempty(string()),
  expires_in: maybe(amount()),
  pubkey: maybe(string()),
  subkey: maybe(string()),
});

/** What a page of the web site hands over may be anything; only a sign-in is one. */
export const readSignIn = (answer: unknown): AuthResponse | undefined =>
  validate(answer, SignIn, { coerce: true })[1];
