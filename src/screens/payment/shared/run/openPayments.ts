import { patience } from "@/core/api/request";
import { currentUserId } from "@/core/user/isStillHere";
import { JSONParse } from "@/core/utils/CoreUtils";
import type { Id } from "@/core/utils/sameId";
import { within } from "@/core/utils/within";
import { secureStorage } from "@/platform/secureStorage";

/** A payment that has begun, and that nobody has seen end. It holds nothing that could pay. */
export interface OpenPayment {
  /** The fingerprint of what is bought, at its price. */
  draft: string;
  /** The fingerprint of how it is paid. */
  way?: string;
  /** Both as the person has read them. Former versions of the app kept neither. */
  name?: string;
  price?: string;
  /** Epoch milliseconds. */
  began: number;
  /**
   * - "preparing": the server is asked for a record, and nothing is charged yet.
   * - "making": the same, where the making itself pays. Its answer may never have come.
   * - "made": there is a record, and nothing has been charged.
   * - "settled": the making has paid it, or there was nothing to pay.
   * - "asked": a charge was asked for, and not answered.
   * - "opened": the server has opened the payment.
   */
  stage: "preparing" | "making" | "made" | "settled" | "asked" | "opened";
  /** Goes with the request for the record, and with each repeat of it. */
  key?: string;
  /** The same for the charge. */
  chargeKey?: string;
  /** The server's record of what is paid. */
  made?: unknown;
  payment_type?: string;
  /** By which the server is asked how it ended. */
  transaction?: string;
  /** Those of pages that were opened before for the same record, and can still be paid. */
  former?: string[];
  /** When the person came back from where it is paid. */
  returned?: number;
}

/** The transactions of all that was opened for a payment so far. Each can still be paid. */
export const openedFor = ({ stage, transaction, former = [] }: OpenPayment) =>
  stage === "opened" && transaction ? [...former, transaction] : former;

const known = new Map<string, OpenPayment | undefined>();
/** Answers of the server that will still change them. */
const awaited = new Map<string, Promise<unknown>>();
/** Until when each form takes no other press. */
const busyUntil = new Map<string, number>();
/** Milliseconds in which the wait fades and the form's own message comes up. */
const settling = 1000;

const listOf = (userId: Id | undefined) => `openPayments.${userId}`;

/** The forms of which a person has open payments. */
async function readForms(userId: Id | undefined) {
  const stored = await secureStorage.get(listOf(userId)).catch(() => null);
  return JSONParse(stored, []) as string[];
}

/**
 * What a form has begun to pay for the signed-in person. It outlives the screen, the app, which the
 * phone may end while a bank's is open, and the sign-in: whoever comes back must not pay again.
 * Nobody else gets to see it, so it stays at the sign-out.
 */
export function openPaymentOf(form: string, userId = currentUserId()) {
  const place = `openPayment.${userId}.${form}`;

  async function load() {
    if (known.has(place)) return known.get(place);
    const stored = await secureStorage.get(place).catch(() => null);
    // A payment may have begun meanwhile.
    if (!known.has(place))
      known.set(place, (JSONParse(stored, null) as OpenPayment | null) ?? undefined);
    return known.get(place);
  }

  // A device that refuses to keep it is no reason not to pay.
  async function keep(payment: OpenPayment) {
    known.set(place, payment);
    await secureStorage.set(place, JSON.stringify(payment)).catch(() => {});
  }

  return {
    /** The one lock against double presses. Gives what opens it, or nothing while it is closed. */
    lock() {
      if ((busyUntil.get(place) ?? 0) > Date.now()) return undefined;
      busyUntil.set(place, Infinity);
      return (isPaid: boolean) => void busyUntil.set(place, isPaid ? Date.now() + settling : 0);
    },
    async read() {
      // The other half is for asking the server how it stands.
      await within(patience / 2, Promise.resolve(awaited.get(place)));
      return load();
    },
    async begin(payment: OpenPayment) {
      await keep(payment);
      const forms = new Set(await readForms(userId)).add(form);
      await secureStorage.set(listOf(userId), JSON.stringify([...forms])).catch(() => {});
    },
    /** @param key The payment's own: a late answer must not change the one after it. */
    async update(key: OpenPayment["key"], changes: Partial<OpenPayment>) {
      await load();
      // Read and written without a pause, as two changes can come at once.
      const payment = known.get(place);
      if (payment && payment.key === key) await keep({ ...payment, ...changes });
    },
    /** Has the next reader wait for an answer that is still to change it. */
    awaitChange: (change: Promise<unknown>) => void awaited.set(place, change),
    async end() {
      known.set(place, undefined);
      awaited.delete(place);
      await secureStorage.remove(place).catch(() => {});
    },
  };
}

export type OpenPaymentKeeper = ReturnType<typeof openPaymentOf>;

/** Former versions of the app kept no list. These forms may name a friend. */
const unlisted = ["phone-topup", "gift_card"];

/** For a person whose account has ended. */
export async function forgetOpenPayments(userId: Id) {
  const forms = new Set([...(await readForms(userId)), ...unlisted]);
  await Promise.all([...forms].map((form) => openPaymentOf(form, userId).end()));
  await secureStorage.remove(listOf(userId));
}

/** As a restart of the app does. */
export function forgetKnownPayments() {
  known.clear();
  awaited.clear();
  busyUntil.clear();
}
