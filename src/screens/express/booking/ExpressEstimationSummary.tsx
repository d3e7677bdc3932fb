/*
 * Lists the bill of an estimate, from the price before discount down to what is to be paid,
 * followed by the sender's share and the tip. Amounts of zero are left out, except for to_pay,
 * which shows in any case. The tip is not added into the total, and it doesn't turn pale with the
 * prices, as it comes from the person and not from the estimate.
 */
import { View } from "react-native";

import { BillRow } from "@/components/text/BillRow";
import { formatPrice } from "@/core/utils/format";
import { isNonZero, toAmount } from "@/core/utils/money";

import type { ExpressEstimation } from "../shared/ExpressEstimation";

interface Props {
  estimation: ExpressEstimation;
  /** Another price is on its way. */
  isPale: boolean;
  /** Recipients pay for some of the stops. */
  isShared: boolean;
  /** What the driver gets on top: no estimate knows of it. */
  tip?: string;
}

/** What the whole delivery costs. */
export function ExpressEstimationSummary({ estimation, isPale, isShared, tip = "" }: Props) {
  const { original_total, discount, wallet_adjustment, total, total_sender } = estimation;
  // Spread into the wallet, to_pay and sender rows, so that they look alike and turn pale
  // together.
  const closing = { isStrong: true, isPale, fontSize: 16 };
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
        <BillRow {...closing} label="wallet" amount={formatPrice(wallet_adjustment)} />
      )}
      <BillRow {...closing} label="to_pay" amount={formatPrice(total)} />
      {isShared && total_sender?.total !== undefined && (
        <BillRow {...closing} label="payer_is_sender" amount={formatPrice(total_sender.total)} />
      )}
      {toAmount(tip) > 0 && (
        <BillRow label="tip_driver" amount={toAmount(tip).toFixed(2)} isExtra />
      )}
    </View>
  );
}
