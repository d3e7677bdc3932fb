/*
 * Asks for a last confirmation of a top-up and runs its payment. The route params carry the whole
 * order, and handlePayment() turns them into one description for usePayment, whose callbacks
 * create the purchase, name its payment and report the result. Once onPaid has filled `paid`, the
 * sheet gives way to the success message, and closing that goes back to MobileTopUpScreen with a
 * new `resetForm`, which empties the form.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { CloseButton } from "@/components/buttons/CloseButton";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { RoundPicture } from "@/components/pictures/RoundPicture";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { showCambodianPhone } from "@/core/utils/cambodianPhone";
import { usePayment } from "@/screens/payment/shared/usePayment";
import { PaymentBox } from "@/screens/payment/shared/ways/PaymentBox";

import { SuccessfulModal } from "../parts/SuccessfulModal";
import { PhoneTopUpApi } from "./PhoneTopUpApi";

/** "(0)12 345 678" */
const nationalForm = (phone: string) => showCambodianPhone(phone).replace("+855 ", "");

/** Shows once more what is topped up, and pays for it. */
export default function TopUpConfirmScreen({
  route: {
    params: { cardPayment, onlinePayment, phoneOperator, param },
  },
  navigation,
}: ScreenProps<"TopUpConfirmScreen">) {
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const { pay, isPaying } = usePayment();
  // Undefined until the payment went through. It is both the switch between the sheet and the
  // success message and the source of that message's amount and phone.
  const [paid, setPaid] = useState<typeof param>();
  const { amount, phoneNumber, payment_gateway } = param;
  // The part that both kinds of purchase share. The operator is sent by its title; a phone number
  // is added only for a pinless top-up.
  const order = { operator: phoneOperator.title, payment_gateway, amount };

  const screen = useOwnScreen();
  function handlePayment() {
    const method = cardPayment
      ? ({ type: "card", card: cardPayment } as const)
      : onlinePayment && ({ type: "online", provider: onlinePayment } as const);
    // With neither a card nor a provider in the params there is nothing to pay with, so the press
    // does nothing.
    if (!method) return;
    const isAtGateway = method.type === "online" || method.card.type === "amk";
    void pay({
      form: "phone-topup",
      name: phoneNumber ? nationalForm(phoneNumber) : phoneOperator.title,
      price: amount,
      draft: { operator: order.operator, phoneNumber },
      method,
      // A phone number makes it a direct top-up, and its absence the purchase of a code. `key`
      // goes along as the idempotency key, so both requests must keep passing it on.
      create: async ({ key }) => {
        const { payment_id } = phoneNumber
          ? await PhoneTopUpApi.topupPinless({ ...order, phone: phoneNumber }, key)
          : await PhoneTopUpApi.topupPin(order, key);
        // `param` travels with the id so that onPaid gets the order that was created.
        return { payment_id, param };
      },
      idOf: ({ payment_id }) => payment_id,
      purpose: "phone_topup",
      amount,
      // An online provider or a card of type "amk" is followed by the purchase's own `payment_id`;
      // other cards use the transaction that the payment hands in.
      transactionOf: ({ payment_id }, transaction) => (isAtGateway ? payment_id : transaction),
      checksCards: true,
      retriesCheck: true,
      // The history doesn't name the purchase.
      isPaid: null,
      pause: 300,
      onPaid: (made) => setPaid(made.param),
      showRecords: () => screen.replace("TransactionTopUpListingScreen"),
    });
  }

  // Stays undefined for a code, whose success message points to the history and needs no number.
  const phone = paid?.phoneNumber && nationalForm(paid.phoneNumber);
  return (
    <View className="flex-1 justify-end">
      <Pressable
        role="button"
        aria-label={translate("close")}
        className="flex-1"
        disabled={isPaying}
        onPress={() => navigation.goBack()}
      />
      {!paid && (
        <View
          className="items-center gap-4 rounded-t-2xl bg-popover px-4 pt-3"
          style={{ paddingBottom: bottom + 16 }}
        >
          <CloseButton look="round" className="self-end" onPress={() => navigation.goBack()} />
          {!!phoneOperator.logo && <RoundPicture image={phoneOperator.logo} size={84} />}
          <TextProximaSoft role="heading" fontSize={20} className="text-center font-bold">
            {`${translate("you_are_about_to_pay")} $${amount}`}
          </TextProximaSoft>
          <TextProximaSoft fontSize={16}>
            {`${translate("to").toLowerCase()} ${phoneNumber ? nationalForm(phoneNumber) : phoneOperator.title}`}
          </TextProximaSoft>
          <View className="self-stretch">
            <PaymentBox card={cardPayment} provider={onlinePayment} />
          </View>
          <Button
            title="Confirm"
            tone="brand"
            className="self-stretch"
            loading={isPaying}
            onPress={handlePayment}
          />
        </View>
      )}
      <LoadingModal visible={isPaying} />
      <SuccessfulModal
        visible={!!paid}
        title="successful_top_up"
        desriptions={
          paid?.isPin
            ? translate("please_check_history_for_pin")
            : translate("pinless_top_up_message", { amount: paid?.amount, phone })
        }
        onRequestClose={() =>
          screen.returnTo("MobileTopUpScreen", { resetForm: String(Date.now()) })
        }
      />
    </View>
  );
}
