/*
 * Lets a person buy a gift card for themselves or for a friend: picture, amount, receiver and way
 * to pay. All input is held here and passed down to the fields, and the buy button opens once
 * amount, payment and receiver are in order. A press builds the order and hands it to the shared
 * payment flow, which is given callbacks to create the purchase, find its id and finish. After a
 * paid order the person sees a message and goes back to the home screen.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Chips } from "@/components/choices/Chips";
import { FormField } from "@/components/fields/FormField";
import { MoneyField } from "@/components/fields/MoneyField";
import { FormPage } from "@/components/layout/FormPage";
import { inform } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { Analytics } from "@/core/analytics/Analytics";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import { openAbove } from "@/core/navigation";
import type { ScreenProps } from "@/core/navigation";
import { isSet } from "@/core/utils/flags";
import { numberOrZero, toAmount } from "@/core/utils/money";
import { usePayment } from "@/screens/payment/shared/usePayment";
import { useQueryCurrentBalance } from "@/screens/payment/shared/walletBalance";
import { PaymentSection } from "@/screens/payment/shared/ways/PaymentSection";
import {
  paymentOptionOf,
  toPaymentMethod,
  type WayToPay,
} from "@/screens/payment/shared/ways/wayToPay";

import { FriendFields } from "./FriendFields";
import { Expiry } from "./GiftCardListItem";
import { GiftImageEditor } from "./GiftImageEditor";
import { type GiftCardOrder, PrizeApi } from "./PrizeApi";
import { useReceiver } from "./useReceiver";

/**
 * The const assertion keeps the values as "me" and "friend", which the chips need to fit the
 * state's type.
 */
const receivers = [
  { value: "me", label: "for_me" },
  { value: "friend", label: "for_friend_on_zorvik" },
] as const;

/** Buys one card, for the person or for a friend. */
export default function GiftCardBuyScreen({
  route: {
    params: { item, allowed_payment, payment, cards, templates },
  },
}: ScreenProps<"GiftCardBuyScreen">) {
  const screen = useOwnScreen();
  const translate = useTranslate();
  const { pay, isPaying } = usePayment();
  // Undefined until the query has answered.
  const balance = useQueryCurrentBalance().data?.balance;
  const [buyFor, setBuyFor] = useState<"me" | "friend">("me");
  // Held here and not in the friend's fields, so number and message survive a switch to "me" and
  // back.
  const friend = useReceiver();
  const [message, setMessage] = useState("");
  // Kept as text and shared by the field and the chips: a tap on the 10 chip fills in "10", and
  // typing "10" selects that chip.
  const [amount, setAmount] = useState("");
  // Undefined until a picture is chosen; the order then carries the one that came with the item.
  const [picture, setPicture] = useState<string>();
  // The last choice made, which may no longer be on offer. The code below reads it through way.
  const [chosen, setWay] = useState<WayToPay>();

  // With a balance of 20, an amount of 15 offers the wallet, while 0 or 25 does not. It is worked
  // out anew on each render, so editing the amount can take the wallet away or bring it back.
  const isWalletOffered =
    isSet(allowed_payment?.wallet) &&
    toAmount(amount) > 0 &&
    toAmount(amount) < numberOrZero(balance);
  // The wallet counts as chosen only while it is there to be seen.
  const way = chosen?.type === "wallet" && !isWalletOffered ? undefined : chosen;
  // A friend must have passed the number check, but the message may stay empty. When buying for
  // "me", the friend's state isn't looked at.
  const isReady = toAmount(amount) > 0 && !!way && (buyFor === "me" || friend.isKnown);

  // Takes the way as an argument because the one in scope may be undefined; the button passes it
  // only after a check.
  function handlePurchaseGiftCard(paidBy: WayToPay) {
    // The part of the order that doesn't depend on the payment, used again as the draft below.
    // Spreading false adds nothing, so an order for "me" has no phone, country_code or message
    // keys at all.
    const wanted = {
      service_type: "gift_card" as const,
      amount: String(toAmount(amount)),
      image: picture ?? item.image,
      ...(buyFor === "friend" && {
        phone: friend.receiver.phone,
        country_code: friend.receiver.country.code,
        message,
      }),
    };
    // Whatever isn't the wallet is sent as "card", with the exact choice told by payment_option.
    const order: GiftCardOrder = {
      ...wanted,
      payment_type: paidBy.type === "wallet" ? "wallet" : "card",
      payment_option: paymentOptionOf(paidBy),
    };
    // Not awaited: isPaying drives the loading modal meanwhile, and what follows a payment sits in
    // the callbacks.
    void pay({
      form: "gift_card",
      name: item.name ?? "gift_card",
      price: order.amount,
      draft: wanted,
      method: toPaymentMethod(paidBy),
      // The key comes from the payment flow and must reach the purchase request unchanged. The
      // item's name is added to the answer because onPaid reads it from there.
      async create({ key }) {
        const made = await PrizeApi.purchaseGiftCard(order, key);
        Analytics.logBeginCheckout({ value: toAmount(amount), currency: "USD" });
        return { ...made, name: item.name };
      },
      idOf: ({ id }) => id,
      purpose: "for_gift_card",
      amount: order.amount,
      // The history doesn't name the purchase.
      isPaid: null,
      // The message is awaited first, so the screen isn't left before that is done.
      async onPaid({ name }) {
        await inform({ title: `${translate("msg_success_buy_gift_card")} ${name ?? ""}` });
        screen.returnTo("HomeScreen");
      },
      showRecords: () => openAbove("GiftCardHistoryScreen"),
    });
  }

  // The negative margins cancel the padding of 4 around them, which lets the rows of chips run to
  // the screen's edges. One loading modal covers both the payment and the check of a friend's
  // number.
  return (
    <View className="flex-1 bg-background">
      <FormPage contentContainerClassName="pb-8">
        <GiftImageEditor offered={item.image} picture={picture} onChange={setPicture} />
        <View className="gap-4 p-4">
          <View className="gap-1">
            <TextProximaSoft role="heading" fontSize={20} className="font-bold">
              {item.name}
            </TextProximaSoft>
            {item.description && (
              <TextProximaSoft className="text-muted-foreground">
                {item.description}
              </TextProximaSoft>
            )}
            {item.period && <Expiry text={item.period} />}
          </View>
          <TextProximaSoft role="heading" code="buy_for" fontSize={16} className="font-bold" />
          <View className="-mx-4">
            <Chips options={receivers} selected={buyFor} onSelect={setBuyFor} label="buy_for" />
          </View>
          <FormField label="amount">
            <MoneyField
              autoFocus
              value={amount}
              onChange={setAmount}
              maxLength={6}
              placeholder={translate("amount")}
            />
          </FormField>
          {!!templates?.length && (
            <View className="-mx-4">
              <Chips
                options={templates.map((value) => ({ value: String(value), label: `$ ${value}` }))}
                selected={amount}
                onSelect={setAmount}
                label="amount"
              />
            </View>
          )}
          {buyFor === "friend" && (
            <FriendFields friend={friend} message={message} onMessage={setMessage} />
          )}
          <View className="border-t border-border pt-4">
            <PaymentSection
              value={way}
              onChange={setWay}
              providers={payment}
              cards={cards}
              walletBalance={isWalletOffered ? (balance ?? "0") : undefined}
              service="giftcard"
              nextScreen="HomeScreen"
            />
          </View>
          <Button
            title="buy"
            tone="brand"
            disabled={!isReady}
            onPress={() => way && handlePurchaseGiftCard(way)}
          />
        </View>
      </FormPage>
      <LoadingModal visible={isPaying || friend.isTesting} />
    </View>
  );
}
