import { View } from "react-native";

import { BillRow } from "@/components/text/BillRow";
import { formatPrice } from "@/core/utils/format";
import { isNonZero, toAmount } from "@/core/utils/money";

import type { ExpressEstimation } from "../shared/ExpressEstimation";

interface Props {
  estimation: ExpressEstimation;
  /** Another price is on its way. */
  isPale: boolean;
  /** What the driver gets on top: no estimate knows of it. */
  tip?: string;
}

/** What the whole delivery costs. */
export function ExpressEstimationSummary({ estimation, isPale, tip = "" }: Props) {
  const { original_total, discount, wallet_adjustment, total } = estimation;
  return (
    <View className="gap-2.5">
      {isNonZero(original_total) && (
        <BillRow label="total" amount={original_total} isPale={isPale} />
      )}
      {isNonZero(discount) && (
        <BillRow label="coupon_discount" amount={discount} isDiscount isPale={isPale} />
      )}
      <View className="my-1 border-t-2 border-border" />
      {isNonZero(wallet_adjustment) && (
        <BillRow
          label="wallet"
          amount={formatPrice(wallet_adjustment)}
          isStrong
          isPale={isPale}
          fontSize={16}
        />
      )}
      <BillRow label="to_pay" amount={formatPrice(total)} isStrong isPale={isPale} fontSize={16} />
      {toAmount(tip) > 0 && (
        <BillRow label="tip_driver" amount={toAmount(tip).toFixed(2)} isExtra />
      )}
    </View>
  );
}
