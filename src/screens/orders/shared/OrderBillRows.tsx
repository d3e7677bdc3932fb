/*
 * Lays out a bill as a subtotal, the amounts that apply, and a total. `rowsOf` gives the row
 * descriptions in order for the kind of order, `isShown` drops those with nothing to show, and the
 * rest become `BillRow`s, labelled with the bill's own title where it has one. Nothing is added up
 * here: amounts are passed on as they come, with empty text for null. For tickets the subtotal is
 * left out when its text equals that of the total.
 */
import { View } from "react-native";

import { BillRow } from "@/components/text/BillRow";

import type { OrderBill } from "./OrderDetail";

type Field = keyof OrderBill;

interface Row {
  /**
   * Also the React key of the row, so a field may occur only once among the rows of one kind.
   */
  field: Field;
  label: string;
  /** Holds the server's own label, if it has one. */
  title?: Field;
  /** The row shows while this is set, in place of its amount. */
  condition?: Field;
  /** "0.00" is no amount either. */
  hidesZero?: boolean;
}

type Kind = "store" | "cloud" | "ticket";

const parking: Row = { field: "parking_fee", label: "parking_fee" };
const cloudPickup: Row = { field: "cloud_pickup_fee", label: "pickup_fee" };
const paymentDiscount: Row = { field: "payment_discount", label: "payment_discount" };
const couponDiscount: Row = { field: "coupon_discount", label: "coupon_discount" };

const planRows: Row[] = [
  { field: "plan_delivery", label: "membership_delivery_discount", title: "plan_delivery_title" },
  {
    field: "plan_discount_order",
    label: "membership_order_discount",
    title: "plan_subtotal_title",
    condition: "plan_subtotal",
  },
];
/**
 * Each row depends on its own amount here, whereas in `planRows` the order discount depends on
 * `plan_subtotal`.
 */
const ticketPlanRows: Row[] = [
  { field: "plan_discount_delivery", label: "membership_delivery_discount" },
  { field: "plan_discount_order", label: "membership_order_discount" },
];

/** An order from a Cloud pays the driver's way from store to store, and no parking. */
const rowsOf = (kind: Kind): Row[] => [
  { field: "tax", label: "VAT" },
  { field: "service_charge", label: "service_charge", hidesZero: true },
  { field: "packing_charge", label: "packaging_charge" },
  ...(kind === "store" ? [parking] : []),
  { field: "delivery_fee", label: "delivery_charge" },
  ...(kind === "cloud" ? [cloudPickup] : []),
  { field: "tip_amount", label: "tip_driver", hidesZero: true },
  {
    field: "surge_price",
    label: "surge_price",
    title: "surge_price_title",
    condition: "surge_price_title",
  },
  { field: "offer_discount", label: "offer_discount" },
  { field: "offer_delivery_discount", label: "delivery_discount" },
  ...(kind === "ticket"
    ? [couponDiscount, ...ticketPlanRows, paymentDiscount]
    : [paymentDiscount, couponDiscount, ...planRows]),
  { field: "wallet_adjustment", label: "wallet" },
  { field: "prize", label: "gift_card_adjustment" },
];

/** What a placed order has cost, amount by amount, as the server sends them. */
export function OrderBillRows({ bill, kind = "store" }: { bill: OrderBill; kind?: Kind }) {
  // Without a `condition` the row's own amount decides. Null, empty text and the number 0 hide a
  // row, but the text "0.00" counts as set.
  const isShown = ({ field, condition = field, hidesZero }: Row) => {
    // A Cloud order keeps its delivery row even when the fee is 0 or null.
    if (kind === "cloud" && field === "delivery_fee") return true;
    // This row's condition is its title, so a title without a price would otherwise give a row
    // with no amount.
    if (field === "surge_price" && !bill.surge_price) return false;
    // A tip of "0.00" is hidden, while a tax of "0.00" is shown, since its row lacks `hidesZero`.
    return !!bill[condition] && !(hidesZero && bill[field] === "0.00");
  };
  // Tickets mostly cost nothing else.
  const hasSubtotal =
    kind !== "ticket" || String(bill.food_price) !== String(bill.collect_from_customer);
  return (
    <View className="gap-2.5">
      {hasSubtotal && <BillRow label="subtotal" amount={bill.food_price ?? ""} />}
      {rowsOf(kind)
        .filter(isShown)
        .map(({ field, label, title }) => (
          <BillRow
            key={field}
            label={String((title && bill[title]) || label)}
            amount={bill[field] ?? ""}
          />
        ))}
      <BillRow isStrong fontSize={16} label="total" amount={bill.collect_from_customer ?? ""} />
    </View>
  );
}
