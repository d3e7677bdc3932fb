import type { PaymentCard, PaymentProvider, PaymentPurpose } from "@/core/api/payments";
import type { Id } from "@/core/utils/sameId";

/** "direct" is what the making itself settles: by cash, wallet, gift card or points, or for nothing. */
export type PaymentMethod =
  | { type: "online"; provider: PaymentProvider }
  | { type: "card"; card: PaymentCard }
  | { type: "direct" };

export interface PaymentPlan<Made> {
  /** Names the form that pays, with an id where it can be open for several things. */
  form: string;
  /** What people call it, should a later press have to speak of it: a translation key or a text. */
  name: string;
  /** What it costs, as the person has read it: dollars, unless `currency` says otherwise. */
  price: number | string | null | undefined;
  currency?: "points";
  /** What is bought. With its price, it tells this purchase from another. */
  draft: unknown;
  /** All that is ever paid through this form is one debt, such as a ride: once paid, it is paid. */
  isDebt?: boolean;
  method: PaymentMethod;
  /** What else belongs to the way to pay. Whoever changes it gets another record. */
  way?: unknown;
  /** A last question before anything is asked for or made. */
  agree?(): Promise<boolean>;
  /**
   * Makes the server's record of what is paid. Nothing is charged before there is one.
   * @param with The key goes with the request, and is the same when a lost one is repeated.
   */
  create(making: { pin: string | undefined; key: string }): Promise<Made>;
  /** The record's id, by which it is paid. */
  idOf(made: Made): Id | undefined;
  /** Left out where the gateway's own default is to be used. */
  purpose?: PaymentPurpose;
  /** For a gateway's page. */
  amount?: number | string;
  /** For a saved card; most forms send neither. */
  cardFields?: { card_id?: Id; amount?: number | string };
  /** The membership names its plan instead of a record. */
  vantraId?: Id;
  /** Asks again when the gateway may not have reported yet. */
  retriesCheck?: boolean;
  /** Saved cards are paid on the gateway's screen too, which can lead to the bank's app. */
  takesCardsToGateway?: boolean;
  /** Airtime is asked for by an id of its own. */
  transactionOf?(made: Made, transaction: string | undefined): string | undefined;
  /** Also asks whether a card was charged that needed no page. */
  checksCards?: boolean;
  /**
   * Reads from the record whether it is paid, where no transaction is known. Nothing means that it
   * doesn't say just now. `null` where no record ever tells: then the person is asked.
   */
  isPaid: ((made: Made) => Promise<boolean | undefined>) | null;
  /** Whether the record can't be paid any more, such as a cancelled order. Another is made then. */
  isOver?(made: Made): Promise<boolean>;
  /** Takes an unpaid record back before another is made in its place. */
  abandon?(made: Made): Promise<unknown>;
}

export type PaymentOutcome<Made> =
  | { status: "paid"; made: Made }
  /** An earlier purchase turned out to be paid, and that was all the person wanted. */
  | { status: "earlier"; made: Made }
  /** The person thought better of it. Nothing has happened. */
  | { status: "cancelled" }
  /** The form closed before anything was charged. */
  | { status: "left" }
  /** There is no record, and nothing is charged. */
  | { status: "refused"; failure: unknown }
  /** What the making itself pays was never answered: it may have gone through. */
  | { status: "lost"; failure: unknown }
  /** There is a record, and nothing was charged for it. The next press pays it. */
  | { status: "unpaid"; made: Made; failure?: unknown }
  /** The person was where it is paid, and the server knows of no payment yet. */
  | { status: "unconfirmed"; made: Made }
  /** Nobody can say. */
  | { status: "unknown"; made: Made };

/** The form, as far as a payment needs it. */
export interface PayingForm {
  isOpen(): boolean;
  /** True as soon as nothing covers it, false if it closes. */
  untilOnTop(): Promise<boolean>;
  /** The server is being waited for, or no longer. */
  onWait(isWaiting: boolean): void;
}
