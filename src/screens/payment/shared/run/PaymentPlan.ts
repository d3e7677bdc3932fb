import type { PaymentCard, PaymentProvider, PaymentPurpose } from "@/core/api/payments";
import type { Id } from "@/core/utils/sameId";

/** "direct" is what needs no payment call: cash, the wallet, a gift card, a total of 0. */
export type PaymentMethod =
  | { type: "online"; provider: PaymentProvider }
  | { type: "card"; card: PaymentCard }
  | { type: "direct" };

export interface PaymentPlan<Made> {
  /** Names the form that pays, with an id where it can be open for several things. */
  form: string;
  /** What is bought, and how it is paid. An unpaid record is paid later only while this is the same. */
  draft: unknown;
  method: PaymentMethod;
  /** Makes the server's record of what is paid. Nothing is charged before there is one. */
  create(pin: string | undefined): Promise<Made>;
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
  /** Reads it from the record, where no transaction is known. Nothing means that it doesn't say. */
  isPaid?(made: Made): Promise<boolean | undefined>;
  /** Whether the record can't be paid any more, such as a cancelled order. Another is made then. */
  isOver?(made: Made): Promise<boolean>;
  /** Takes an unpaid record back before another is made in its place. */
  abandon?(made: Made): Promise<unknown>;
  /** The PIN is being asked for, or no longer. */
  onPinPrompt?(isOpen: boolean): void;
  /** Whether the form still shows. */
  isShown?(): boolean;
}

export type PaymentOutcome<Made> =
  | {
      status: "paid";
      made: Made;
      /** It was an earlier purchase, and not what the form holds now. */
      isEarlier?: boolean;
    }
  /** The person thought better of it. Nothing has happened. */
  | { status: "cancelled" }
  /** The server refused to make the record. Nothing is charged. */
  | { status: "refused"; failure: unknown }
  /** The making was never answered: the record may exist, and by wallet may even be paid. */
  | { status: "lost"; failure: unknown }
  /** There is a record, and it isn't paid. The next run pays it. */
  | { status: "unpaid"; made: Made; failure?: unknown }
  /** Nobody knows yet. The next run asks again before anything is charged. */
  | { status: "unknown"; made: Made; failure?: unknown };
