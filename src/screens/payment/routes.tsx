import type { Routes } from "@/core/navigation";

interface PaymentParams {
  OnlinePaymentScreen: { provider: { label: string }; onCallback?(...result: never[]): void };
  OnlinePaymentConfirmScreen: {
    url: string;
    title?: string;
    /** Parts of addresses that the page leaves to other apps. */
    deeplinks?: string[];
    /** The screen has closed, whatever the person did there. */
    onCallback?(): void;
  };
  PaymentMethodHomeScreen: undefined;
  PaymentMethodAddNewScreen: undefined;
  PaymentAddCarVeificationScreen: undefined;
  PaymentMethodSetPinScreen: undefined;
  PaymentAddCardScreen: undefined;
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
  OnlinePaymentScreen: { options: { headerShown: false, animation: "fade" } },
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
