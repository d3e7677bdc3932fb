import type { ReactNode } from "react";
import { View } from "react-native";

import { Skeleton } from "@/components/lists/Skeleton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { formatPrice } from "@/core/utils/format";
import { isNonZero } from "@/core/utils/money";

type Amount = number | string | null;

interface Props {
  isPaidByRecipient: boolean;
  /** What its payer pays for this stop. */
  fare?: Amount;
  /** Without a fare the payer still shows. */
  alwaysNamesPayer?: boolean;
  /** Cash that the driver takes for the sender. */
  collected?: Amount;
  charge?: Amount;
  /** The rule behind the charge. */
  rule?: string | null;
  /** The fare and the charge are former ones. */
  isPale?: boolean;
  /** The fare is being asked for. */
  isAwaited?: boolean;
}

const dollars = (amount?: Amount) => (isNonZero(amount) ? `$ ${formatPrice(amount)}` : "");

/** A line under a stop, with an amount at its end. */
const StopLine = ({
  label,
  amount,
  isPale = false,
  isAwaited = false,
}: {
  label: ReactNode;
  amount?: Amount;
  isPale?: boolean;
  isAwaited?: boolean;
}) => (
  <View className="flex-row justify-between gap-3 border-t border-border py-2">
    <TextProximaSoft className="min-w-0 flex-1">{label}</TextProximaSoft>
    {isAwaited && amount === undefined ? (
      <Skeleton className="h-4 w-12" />
    ) : (
      <TextProximaSoft className={cn("font-bold", isPale && "opacity-50")}>
        {dollars(amount)}
      </TextProximaSoft>
    )}
  </View>
);

/** What a drop-off costs and brings in, and who pays it. */
export function StopCharges({
  isPaidByRecipient,
  fare,
  alwaysNamesPayer = false,
  collected,
  charge,
  rule,
  isPale,
  isAwaited,
}: Props) {
  const translate = useTranslate();
  return (
    <>
      {(alwaysNamesPayer || isNonZero(fare)) && (
        <StopLine
          label={`${translate(isPaidByRecipient ? "payer_is_recipient" : "payer_is_sender")} :`}
          amount={fare}
          isPale={isPale}
          isAwaited={isAwaited}
        />
      )}
      {isNonZero(collected) && (
        <StopLine label={`${translate("collect_cash")} :`} amount={collected} />
      )}
      {isNonZero(charge) && (
        <StopLine
          label={
            <>
              {translate("collect_cash_charge")}
              {!!rule && <TextProximaSoft className="font-bold">{` (${rule})`}</TextProximaSoft>}
              {" :"}
            </>
          }
          amount={charge}
          isPale={isPale}
        />
      )}
    </>
  );
}
