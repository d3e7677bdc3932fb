import { currentUserId } from "@/core/user/isStillHere";
import { secureStorage } from "@/platform/secureStorage";

export type PaymentState = "paid" | "unpaid" | "unknown";

/** A payment that has begun, and that nobody has seen end. It holds nothing that could pay. */
export interface OpenPayment {
  /** The fingerprint of what was bought. */
  draft: string;
  /** Epoch milliseconds. */
  began: number;
  /**
   * - "making": the server is making the record of what is paid. Its answer may never have come.
   * - "made": nothing has been charged.
   * - "settled": the making itself has paid it, or there was nothing to pay.
   * - "asked": a charge was asked for, and not answered.
   * - "opened": the server has opened the payment.
   */
  stage: "making" | "made" | "settled" | "asked" | "opened";
  /** The server's record of what is paid. */
  made?: unknown;
  payment_type?: string;
  /** By which the server is asked how it ended. */
  transaction?: string;
}

const known = new Map<string, OpenPayment | undefined>();
/** Answers of the server that will still change them. */
const awaited = new Map<string, Promise<unknown>>();

/**
 * What a form has begun to pay for the signed-in person. It outlives the screen, the app, which the
 * phone may end while a bank's is open, and the sign-in: whoever comes back must not pay again.
 * Nobody else gets to see it, so it stays at the sign-out.
 */
export function openPaymentOf(form: string) {
  const key = `openPayment.${currentUserId()}.${form}`;

  async function load() {
    if (known.has(key)) return known.get(key);
    try {
      return JSON.parse((await secureStorage.get(key)) ?? "null") ?? undefined;
    } catch {
      return undefined;
    }
  }

  // A device that refuses to keep it is no reason not to pay.
  async function keep(payment: OpenPayment) {
    known.set(key, payment);
    await secureStorage.set(key, JSON.stringify(payment)).catch(() => {});
  }

  return {
    key,
    async read(): Promise<OpenPayment | undefined> {
      await awaited.get(key);
      return load();
    },
    begin: (draft: string) => keep({ draft, began: Date.now(), stage: "making" }),
    async update(changes: Partial<OpenPayment>) {
      const payment = await load();
      if (payment) await keep({ ...payment, ...changes });
    },
    /** Has the next reader wait for an answer that is still to change it. */
    awaitChange: (change: Promise<unknown>) => void awaited.set(key, change),
    async end() {
      known.set(key, undefined);
      awaited.delete(key);
      await secureStorage.remove(key).catch(() => {});
    },
  };
}

export type OpenPaymentKeeper = ReturnType<typeof openPaymentOf>;

/** As a restart of the app does. */
export function forgetKnownPayments() {
  known.clear();
  awaited.clear();
}
