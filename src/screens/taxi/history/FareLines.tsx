/*
 * Lists the parts of a bill that aren't zero, then the totals in both currencies and the exchange
 * rate. Nothing is added up here, so the lines needn't match the total by any rule of this code.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { isNonZero } from "@/core/utils/money";

import type { TripBill } from "../shared/TaxiTrip";

/**
 * The order here is the order on the screen, and most names serve as label codes too.
 */
const fields = [
  "total_distance",
  "total_fare",
  "parking_fee",
  "platform_fee",
  "surge_price",
  "original_total",
  "coupon_discount",
  "promotion_discount",
  "plan_offer",
  "tip",
] as const;

/**
 * Follows the list, so a field added there must also exist in TripBill.
 */
type Field = (typeof fields)[number];

/**
 * A plan_offer with the title "Gold" is labelled "Gold"; without a title it falls back to
 * "plan_offer".
 */
const labelOf = (field: Field, bill: TripBill) => {
  if (field === "original_total") return "original_price";
  return (field === "plan_offer" && bill.plan_offer_title) || field;
};

interface LineProps {
  label: string;
  isStrong?: boolean;
  /**
   * Already formatted, with its unit or currency sign.
   */
  children: string;
}

const Line = ({ label, isStrong = false, children }: LineProps) => (
  <View className="flex-row justify-between gap-4">
    <TextProximaSoft code={label} className={cn("min-w-0 flex-1", isStrong && "font-bold")} />
    <TextProximaSoft className={cn(isStrong && "font-bold")}>{children}</TextProximaSoft>
  </View>
);

/** What a ride cost, as the server has added it up. */
export function FareLines({ bill }: { bill: TripBill }) {
  // A bill without total_currencies gives three undefined values here instead of an error.
  const { usd, khr, exchange_rate: exchangeRate } = bill.total_currencies ?? {};
  return (
    <View className="gap-4">
      {fields.map(
        (field) =>
          isNonZero(bill[field]) && (
            <Line key={field} label={labelOf(field, bill)}>
              {field === "total_distance" ? `${bill[field]} km` : `$ ${bill[field]}`}
            </Line>
          ),
      )}
      {isNonZero(usd) && <Line isStrong label="total_amount_in_usd">{`$ ${usd}`}</Line>}
      {isNonZero(khr) && <Line isStrong label="total_amount_in_khr">{`៛ ${khr}`}</Line>}
      {!!exchangeRate && (
        <TextProximaSoft
          code="exchange_rate"
          params={{ exchangeRate }}
          fontSize={12}
          className="text-right text-muted-foreground"
        />
      )}
    </View>
  );
}
