import { randomUUID } from "node:crypto";

import { fail } from "./answers";
import { type Clock, minute } from "./Clock";
import { seal, unseal } from "./seal";

const allowedTries = 5;

/** What has been verified about a person. */
interface Facts {
  /** A number with its dialling code. */
  phone?: string;
  /** An account with a provider, such as "google:dara@example.com", by the provider's own word. */
  account?: string;
  /** The same, by the word of the identity service. */
  identity?: string;
  email?: string;
  name?: string;
}

interface Proof extends Facts {
  kind: "proof";
  expiresAt: number;
}

/** Sends one-time codes, and vouches for those who have typed theirs. */
export class Proofs {
  #tickets = new Map<string, { phone: string; expiresAt: number; wrongTries: number }>();

  constructor(
    private clock: Clock,
    private code: string,
  ) {}

  /** @returns The ticket that goes with the code. */
  sendCode(phone: string) {
    const ticket = randomUUID();
    this.#tickets.set(ticket, { phone, expiresAt: this.clock.now + 5 * minute, wrongTries: 0 });
    return ticket;
  }

  /** The phone number that the code was sent to. A code stays good, as what it is for may fail. */
  checkCode(ticket: string, code: string) {
    const sent = this.#tickets.get(ticket);
    if (!sent || sent.expiresAt <= this.clock.now || sent.wrongTries >= allowedTries)
      return fail(422, {
        en: "The code has expired. Please ask for a new one.",
        km: "លេខកូដផុតកំណត់ហើយ។ សូមស្នើសុំលេខកូដថ្មី។",
      });
    if (code !== this.code) {
      sent.wrongTries++;
      return fail(422, { en: "The code is not correct.", km: "លេខកូដមិនត្រឹមត្រូវ។" });
    }
    return sent.phone;
  }

  issue(facts: Facts) {
    const proof: Proof = { ...facts, kind: "proof", expiresAt: this.clock.now + 30 * minute };
    return seal(proof);
  }

  /** Nothing, for a proof that is no longer good. */
  read(token = ""): Facts {
    const proof = unseal(token) as Proof | undefined;
    return proof?.kind === "proof" && proof.expiresAt > this.clock.now ? proof : {};
  }

  /** Refuses a proof of any other number. */
  checkPhone(token: string | undefined, phone: string) {
    if (this.read(token).phone !== phone)
      fail(422, { en: "Please verify your phone number again.", km: "សូមផ្ទៀងផ្ទាត់លេខទូរសព្ទរបស់អ្នកម្ដងទៀត។" });
  }
}
