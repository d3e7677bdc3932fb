/*
 * Turns an estimate into a bill. A table of lines names the fields to show and their order, and
 * each line becomes a row only if its amount isn't zero. Below the children and a dashed rule come
 * the closing rows: wallet, gift card, the sum to pay and its second currency. The sum to pay
 * shows even when it is zero. Nothing is added up here; each amount is taken from the estimate as
 * it is.
 */
import type { PropsWithChildren } from "react";
import { View } from "react-native";

import { BillRow } from "@/components/text/BillRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { formatPrice } from "@/core/utils/format";
import { isNonZero } from "@/core/utils/money";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

/**
 * Ties the table to the estimate's type, so a misspelt field doesn't compile.
 */
type Field = keyof OrderEstimation;

interface Line {
  field: Field;
  label: string;
  /** Holds the server's own label, if it has one. */
  title?: Field;
  isDiscount?: boolean;
}

/**
 * Stands outside linesOf, like parking, because the place of these two depends on the kind of
 * bill.
 */
const surge: Line = {
  field: "surge_price",
  label: "surge_price",
  title: "surge_price_title",
  isDiscount: true,
};
const parking: Line = { field: "parking_fee", label: "parking_fee" };

/** The bill of a Cloud names the surge after the parking. */
const linesOf = (isCloud: boolean): Line[] => [
  { field: "sub_total", label: "subtotal" },
  { field: "packing_charge", label: "packaging_charge" },
  { field: "service_charge", label: "service_charge" },
  ...(isCloud ? [parking, surge] : [surge, parking]),
  { field: "discount", label: "discount", isDiscount: true },
  { field: "coupon_discount", label: "coupon_discount", isDiscount: true },
  {
    field: "plan_delivery",
    label: "membership_delivery_discount",
    title: "plan_delivery_title",
    isDiscount: true,
  },
  {
    field: "plan_subtotal",
    label: "membership_order_discount",
    title: "plan_subtotal_title",
    isDiscount: true,
  },
  { field: "tax", label: "VAT" },
  { field: "delivery_charge", label: "delivery_charge" },
  { field: "cloud_pickup_fee", label: "pickup_fee" },
  { field: "delivery_discount", label: "delivery_discount", isDiscount: true },
  { field: "payment_discount", label: "payment_discount", isDiscount: true },
];

interface Props {
  estimation: OrderEstimation;
  isCloud?: boolean;
  /** The amounts are former ones. */
  isPale?: boolean;
  /** What the driver gets on top: no estimate knows of it. */
  tip?: string;
}

/** What an order costs, amount by amount. The children stand before what is left to pay. */
export function EstimationBill({
  estimation,
  isCloud = false,
  isPale = false,
  tip,
  children,
}: PropsWithChildren<Props>) {
  // Gives an empty string for a missing field, a missing title or a zero amount. If
  // surge_price_title is empty, the row falls back to the label "surge_price". The cast holds only
  // for fields with text or a number: a list such as coupons would pass the type check but can't
  // be shown as an amount.
  const textOf = (field?: Field) => (field && (estimation[field] as string | number)) || "";
  const { wallet_adjustment, prize, total, total_exchange_khr } = estimation;
  // Shared by the closing rows. The row to pay sets fontSize after the spread, so its own value
  // wins: 18 for a store, 16 for a Cloud.
  const closing = { isStrong: true, isPale, fontSize: 16 };
  return (
    <View className="gap-2.5">
      {linesOf(isCloud).map(
        ({ field, label, title, isDiscount }) =>
          isNonZero(textOf(field)) && (
            <BillRow
              key={field}
              label={textOf(title).toString() || label}
              amount={textOf(field)}
              isDiscount={isDiscount}
              isPale={isPale}
            />
          ),
      )}
      {children}
      <View className="my-1 border-t border-dashed border-muted-foreground/50" />
      {!!wallet_adjustment && (
        <BillRow {...closing} label="wallet" amount={formatPrice(wallet_adjustment)} />
      )}
      {isNonZero(prize) && <BillRow {...closing} label="gift_card" amount={prize} />}
      <BillRow
        {...closing}
        label="to_pay"
        amount={formatPrice(total)}
        fontSize={isCloud ? 16 : 18}
      />
      {!!total_exchange_khr && (
        <TextProximaSoft fontSize="small" className="text-right text-muted-foreground">
          {total_exchange_khr}
        </TextProximaSoft>
      )}
      {!!tip && <BillRow label="tip_driver" amount={formatPrice(Number(tip))} isExtra />}
    </View>
  );
}
