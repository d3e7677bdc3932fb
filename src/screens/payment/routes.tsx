import type { PaymentProvider, PaymentSession } from "@/core/api/payments";
import type { AllParams, Routes } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import type { OutstandingRecord } from "./shared/outstanding/OutstandingApis";

interface CardFlow {
  /** Where the person goes once the card is verified. */
  nextScreen?: keyof AllParams;
  nextScreenParam?: object | null;
  onBack?(): void;
}

interface PaymentParams {
  OnlinePaymentScreen: {
    /** The record that is paid. */
    orderId?: Id;
    /** Or the membership plan. */
    vantraId?: Id;
    amount?: number | string;
    provider?: PaymentProvider;
    /** What is paid, such as "for_order". */
    trancactionType?: string;
    // A saved card's own fields.
    card_type?: string;
    ctid?: string;
    has_card?: boolean;
    payment_type?: string;
    pwt?: string;
    pin?: string;
    /** For the request that opens the payment. */
    idempotencyKey?: string;
    /** The person has left, and a payment had been opened. */
    onCallback?(session: PaymentSession): void;
    /** The server has been asked to open the payment. */
    onOpen?(answer: Promise<PaymentSession>): void;
    /** The person has left, in any case. */
    onClose?(isAnswered: boolean): void;
  };
  OnlinePaymentConfirmScreen: {
    url: string;
    title?: string;
    /** Parts of addresses that the page leaves to other apps. */
    deeplinks?: string[];
    /** The screen has closed, whatever the person did there. */
    onCallback?(): void;
  };
  PaymentMethodHomeScreen: { isAddNewCard?: boolean } | undefined;
  PaymentMethodAddNewScreen: { requestURL: string; onCallback?(): void };
  PaymentAddCarVeificationScreen: CardFlow & { data: { auth_url: string } };
  PaymentMethodSetPinScreen: { onBack?(): void } | undefined;
  PaymentAddCardScreen: CardFlow | undefined;
  AddAMKCardScreen: undefined;
  PaymentMethodSettingScreen: undefined;
  OutstandingPaymentScreen: { amount?: number | string | null } | undefined;
  OutstandingPaymentDetailScreen: { item: OutstandingRecord };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PaymentParams {}
  }
}

export const routes: Routes<PaymentParams> = {
  OnlinePaymentScreen: {
    screen: () => import("./gateway/OnlinePaymentScreen"),
    options: { headerShown: false, animation: "fade" },
  },
  OnlinePaymentConfirmScreen: {
    screen: () => import("./gateway/OnlinePaymentConfirmScreen"),
    mayRepeat: true,
    options: { headerShown: false, animation: "fade" },
  },
  PaymentMethodHomeScreen: {
    screen: () => import("./methods/PaymentMethodHomeScreen"),
    title: "payment_method",
  },
  PaymentMethodAddNewScreen: {
    screen: () => import("./cards/PaymentMethodAddNewScreen"),
    mayRepeat: true,
    title: "add_card",
  },
  PaymentAddCarVeificationScreen: {
    screen: () => import("./cards/PaymentAddCarVeificationScreen"),
    title: "confirmation",
  },
  PaymentMethodSetPinScreen: {
    screen: () => import("./methods/PaymentMethodSetPinScreen"),
    mayRepeat: true,
    title: "set_payment_pin",
  },
  PaymentAddCardScreen: {
    screen: () => import("./cards/PaymentAddCardScreen"),
    mayRepeat: true,
    title: "tap_to_link_card",
  },
  AddAMKCardScreen: {
    screen: () => import("./cards/AddAMKCardScreen"),
    mayRepeat: true,
    title: "tap_to_link_amk_acc",
  },
  PaymentMethodSettingScreen: { screen: () => import("./methods/PaymentMethodSettingScreen") },
  OutstandingPaymentScreen: {
    screen: () => import("./outstanding/OutstandingPaymentScreen"),
    title: "outstanding_payment",
  },
  OutstandingPaymentDetailScreen: {
    screen: () => import("./outstanding/OutstandingPaymentDetailScreen"),
    title: "detail",
  },
};
