import type { AllParams, Routes } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import type { GatewayVisit } from "./shared/handOff";
import type { PaymentProvider, PaymentSession } from "./shared/payments";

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
    /** The person has left, and a payment had been opened. */
    onCallback?(session: PaymentSession): void;
    /** The person has left, in any case. */
    onClose?(visit: GatewayVisit): void;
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
  PaymentAddCarVeificationScreen: undefined;
  PaymentMethodSetPinScreen: { onBack?(): void } | undefined;
  PaymentAddCardScreen: {
    /** Where the person goes once the card is verified. */
    nextScreen?: keyof AllParams;
    nextScreenParam?: object | null;
    onBack?(): void;
  };
  AddAMKCardScreen: undefined;
  PaymentMethodSettingScreen: undefined;
  OutstandingPaymentScreen: { amount: number | string };
  OutstandingPaymentDetailScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PaymentParams {}
  }
}

export const routes: Routes<PaymentParams> = {
  OnlinePaymentScreen: {
    screen: () => import("./OnlinePaymentScreen"),
    options: { headerShown: false, animation: "fade" },
  },
  OnlinePaymentConfirmScreen: {
    screen: () => import("./OnlinePaymentConfirmScreen"),
    options: { headerShown: false, animation: "fade" },
  },
  PaymentMethodHomeScreen: { title: "payment_method" },
  PaymentMethodAddNewScreen: { title: "add_card" },
  PaymentAddCarVeificationScreen: { title: "confirmation" },
  PaymentMethodSetPinScreen: { title: "set_payment_pin" },
  PaymentAddCardScreen: { title: "tap_to_link_card" },
  AddAMKCardScreen: { title: "tap_to_link_amk_acc" },
  PaymentMethodSettingScreen: {},
  OutstandingPaymentScreen: { title: "outstanding_payment" },
  OutstandingPaymentDetailScreen: { title: "detail" },
};
