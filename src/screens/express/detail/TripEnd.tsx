/*
 * Draws the foot of a trip in one of two forms. A pending trip gets just a dispatch button,
 * enabled by available_to_dispatch; any other gets its price breakdown and, once finished, a
 * button to order it again. Both buttons act through useReOrder, which makes a draft of the trip
 * and opens the booking screen.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { BillRow } from "@/components/text/BillRow";
import { LabelledRow } from "@/components/text/LabelledRow";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { formatPrice } from "@/core/utils/format";
import { isNonZero } from "@/core/utils/money";

import { type ExpressTrip, isPending } from "../shared/ExpressTrip";
import { useReOrder } from "./useReOrder";

interface ReDispatchProps {
  /** Addresses are still missing. */
  disabled: boolean;
  onPress(): void;
}

/** Sends off a delivery that has waited for its addresses. */
const ReDispatchButton = ({ disabled, onPress }: ReDispatchProps) => (
  <View className="gap-2">
    <Button title="dispatch_now" tone="brand" disabled={disabled} onPress={onPress} />
    {disabled && (
      <Paragraph
        code="will_be_able_to_dispatch_after_all_location_provided"
        fontSize="small"
        className="text-center text-destructive"
      />
    )}
  </View>
);

/** What a trip costs, or what it still waits for, and how it goes on. */
export function TripEnd({ trip }: { trip: ExpressTrip }) {
  // What remains after the two actions is the submit state, passed whole to SubmitStatus. The hook
  // has to stay above the early return, since hooks must run on each render.
  const { reOrder, dispatchNow, ...submitting } = useReOrder(trip);
  const { total, total_sender_charge, tip_amount, pay_by } = trip;

  // dispatchNow makes no request, so this branch has no submit state to show.
  if (isPending(trip))
    return <ReDispatchButton disabled={!trip.available_to_dispatch} onPress={dispatchNow} />;
  // A missing total or sender charge is shown as 0 and keeps its row, while a tip that isn't above
  // or below zero loses its row.
  return (
    <View className="gap-3">
      <TextProximaSoft role="heading" code="price_breakdown" fontSize={16} className="font-bold" />
      <BillRow label="Total Fee" amount={formatPrice(total ?? 0)} isStrong />
      <BillRow label="payer_is_sender" amount={formatPrice(total_sender_charge ?? 0)} />
      {isNonZero(tip_amount) && <BillRow label="tip_driver" amount={formatPrice(tip_amount)} />}
      <LabelledRow
        isStrong
        label="payment_method"
        value={pay_by?.toUpperCase()}
        className="rounded-xl border border-border p-3"
      />
      {!!trip.is_finished && (
        <Button title="reorder" icon="copy-outline" tone="brand" onPress={reOrder} />
      )}
      <SubmitStatus {...submitting} />
    </View>
  );
}
