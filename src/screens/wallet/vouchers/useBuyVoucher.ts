/*
 * Holds the state of the buying form and carries out the purchase. `buy` freezes the form into an
 * `Order`. An ordinary voucher goes on to `purchase` at once, whereas a direct one has its account
 * verified first and then waits in `checked`, with the nickname found. From there the caller
 * either passes that order to `purchase` or drops it with `forgetChecked`. `purchase` leaves the
 * steps of paying to `usePayment`.
 */
import { useState } from "react";

import { inform, showFailure } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { entriesOf } from "@/core/api/answers";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import { openAbove } from "@/core/navigation";
import type { ScreenProps } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";
import { numberOrZero, toAmount, toNumber } from "@/core/utils/money";
import { usePayment } from "@/screens/payment/shared/usePayment";
import { useCurrentBalanceApi } from "@/screens/payment/shared/walletBalance";
import { useCardListApi } from "@/screens/payment/shared/ways/useCardListApi";
import {
  paymentOptionOf,
  toPaymentMethod,
  type WayToPay,
} from "@/screens/payment/shared/ways/wayToPay";

import { useTopupFields, useVerifyTopupAccountMutation } from "./queries";
import {
  type AccountValues,
  VoucherApi,
  type VoucherPurchaseRequest,
  type VoucherValue,
} from "./VoucherApi";

/** All that was chosen when "buy" was pressed: the form may change while an answer is awaited. */
interface Order {
  name: string;
  request: VoucherPurchaseRequest;
  way: WayToPay;
}

/** A pasted id often brings blanks. */
const trimAll = (account: AccountValues): AccountValues =>
  Object.fromEntries(Object.entries(account).map(([name, text]) => [name, text.trim()]));

/** Which value of a voucher is bought, for whom, and how it is paid. */
export function useBuyVoucher({ route: { params } }: ScreenProps<"BuyVoucherScreen">) {
  const { voucher, allowed_payment, payments } = params;
  const translate = useTranslate();
  const close = useCloseScreen();
  const { pay, isPaying } = usePayment();
  const { submit, isBusy: isChecking } = useSubmit();
  const verify = useVerifyTopupAccountMutation();

  const values = entriesOf(voucher.allowed_values);
  const isTyped = !voucher.is_selected_value;
  const min = toNumber(voucher.min_value) ?? 0;
  // With `||`, a maximum of 0 means no upper bound, just as a missing one does.
  const max = toNumber(voucher.max_value) || undefined;
  // A direct voucher starts with its first value chosen. For others nothing is chosen yet, so
  // where a value must be picked there is no price until then.
  const [value, setValue] = useState<VoucherValue | undefined>(
    voucher.is_direct ? values[0] : undefined,
  );
  const [typed, setTyped] = useState(min ? String(min) : "");
  const price = isTyped ? toAmount(typed) : toNumber(value?.value);
  // The bounds count only for typed amounts, and both are included: with 10 and 500, the amounts
  // 10 and 500 pass but 9 and 501 don't. A price of 0 never passes.
  const isPriced = !!price && (!isTyped || (price >= min && price <= (max ?? Infinity)));
  // A typed amount has no value of its own: the first one names the voucher.
  const slug = (isTyped ? values[0] : value)?.slug ?? "";

  // The first value's slug is used whichever value is chosen, so choosing another doesn't load the
  // fields again or change them.
  const fields = useTopupFields(values[0]?.slug ?? "", { enabled: !!voucher.is_direct });
  const [account, setAccount] = useState<AccountValues>({});
  // While the fields aren't loaded, a direct voucher can't be bought. Afterwards each field needs
  // more than blanks.
  const hasAccount =
    !voucher.is_direct || !!fields.data?.every(({ name }) => account[name]?.trim());

  const { balance } = useCurrentBalanceApi();
  const savedMethods = useCardListApi({ service: "voucher" });
  const [chosenWay, setWay] = useState<WayToPay>();
  const walletBalance =
    allowed_payment?.wallet && price && price < numberOrZero(balance) ? balance : undefined;
  // The wallet is only chosen while it can pay.
  const way = chosenWay?.type === "wallet" && !walletBalance ? undefined : chosenWay;

  // Keeps the order next to the nickname that was found for it, so what is confirmed is what was
  // verified, even if the form has changed since.
  const [checked, setChecked] = useState<{ order: Order; nickname: string }>();

  function purchase({ name, request, way: paidBy }: Order) {
    // The draft leaves out the gateway, as `method` tells separately how it is paid.
    const { payment_gateway: _, ...wanted } = request;
    void pay({
      form: "voucher",
      name: name || "voucher",
      price: request.amount,
      draft: wanted,
      method: toPaymentMethod(paidBy),
      // The key goes out as the request's idempotency key. The checkout is logged after the
      // answer, so a purchase that couldn't be created isn't counted.
      create: async ({ key }) => {
        const { voucher_payment_id: id } = await VoucherApi.purchaseVoucher(request, key);
        Analytics.logBeginCheckout({ value: request.amount, currency: "USD" });
        return { id, name };
      },
      idOf: ({ id }) => id,
      purpose: "voucher",
      amount: request.amount,
      // The history doesn't name the purchase.
      isPaid: null,
      pause: 500,
      // The screen closes only after the message's promise has resolved.
      async onPaid(made) {
        await inform({ title: `${translate("msg_success_buy_gift_card")} ${made.name}` });
        close();
      },
      showRecords: () => openAbove("MyVoucherScreen"),
    });
  }

  // Everything is read from the form before the first await, so later edits can't reach this
  // order. The blanks are trimmed here too, which makes the verified account and the bought one
  // the same.
  async function buy() {
    if (!way || !price) return;
    const owner = trimAll(account);
    const order: Order = {
      name: (isTyped ? voucher : value)?.name ?? "",
      way,
      request: {
        slug,
        amount: price,
        payment_gateway: paymentOptionOf(way),
        ...(voucher.is_direct && { fields: owner }),
      },
    };
    if (!voucher.is_direct) return purchase(order);

    // A failed check is handed to `showFailure` instead of being thrown; without a result, `buy`
    // stops before anything is bought.
    const found = await submit(() =>
      verify.mutateAsync({ fields: owner, slug }).catch(showFailure),
    );
    if (!found) return;
    await delay(700);
    // An answer without a user counts as no such account: a message appears and no order is kept.
    const nickname = found.user;
    // One that was asked for meanwhile never takes the place of what the person reads.
    if (nickname) setChecked((open) => open ?? { order, nickname });
    else await inform({ title: "Not Found", text: "User not found" });
  }

  return {
    voucher,
    values,
    value,
    setValue,
    isTyped,
    typed,
    setTyped,
    min,
    max,
    price,
    fields,
    account,
    setAccount,
    payment: {
      value: way,
      onChange: setWay,
      walletBalance,
      cards: savedMethods.data?.data ?? params.cards,
      providers: payments,
      // Loads the saved cards again, so that a newly linked one can appear. Once loaded, they take
      // the place of the cards from the route's params.
      onLinked: () => void savedMethods.refetch(),
    },
    canBuy: !!way && isPriced && hasAccount,
    buy,
    isBusy: isChecking || isPaying,
    checked,
    forgetChecked: () => setChecked(undefined),
    purchase,
  };
}
