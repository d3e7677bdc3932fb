import type { ReactNode } from "react";
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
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
}

const dollars = (amount?: Amount) => (isNonZero(amount) ? `$ ${formatPrice(amount)}` : "");

/** A line under a stop, with an amount at its end. */
const StopLine = ({ label, amount }: { label: ReactNode; amount?: Amount }) => (
  <View className="flex-row justify-between gap-3 border-t border-border py-2">
    <TextProximaSoft className="min-w-0 flex-1">{label}</TextProximaSoft>
    <TextProximaSoft className="font-bold">{dollars(amount)}</TextProximaSoft>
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
}: Props) {
  const translate = useTranslate();
  return (
    <>
      {(alwaysNamesPayer || isNonZero(fare)) && (
        <StopLine
          label={`${translate(isPaidByRecipient ? "payer_is_recipient" : "payer_is_sender")} :`}
          amount={fare}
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
        />
      )}
    </>
  );
}
