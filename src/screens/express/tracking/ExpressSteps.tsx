/*
 * Draws the progress of one express delivery as a vertical list of steps. The placed step comes
 * first and counts as reached from the start. Below it stands either a single refused step, when
 * the trip's status is a canceled one, or the steps of the driver's way: accepted, arrived at the
 * pickup, and one for each drop-off. Each step takes its state from its own field of the trip, so
 * nothing here is stored or worked out from the step before. Server times pass through one parser,
 * and a time that can't be read leaves the step reached but undated.
 */
import dayjs from "dayjs";
import customParseFormat from "dayjs/plugin/customParseFormat";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { Step } from "@/screens/orders/shared/Step";

import { ReturnBadge } from "../parts/ReturnBadge";
import { type ExpressTrip, isCanceled } from "../shared/ExpressTrip";

// Without this plugin dayjs ignores the format string given below and would guess at day and
// month.
dayjs.extend(customParseFormat);

/** A step that was reached, with its time if the server says so. */
const reached = (isDone: boolean, time?: string | null) => {
  // No log at all is what tells the step that it hasn't been reached, even if the server sent a
  // time.
  if (!isDone) return undefined;
  // The day comes first, so 05/03 is the 5th of March, and 02:30 PM becomes 14:30. The "en" locale
  // keeps AM and PM readable whatever language dayjs is set to. A missing time becomes "", which
  // parses as invalid.
  const at = dayjs(time ?? "", "DD/MM/YYYY hh:mm A", "en");
  return { timestamp: at.isValid() ? at.valueOf() : undefined };
};

/**
 * The union lists the five glyphs in use, so a new kind of step has to add its own name here.
 */
const icon = (
  name: "receipt-outline" | "bicycle" | "cube-outline" | "checkmark-done" | "close",
) => <Icon set="Ionicons" name={name} size={20} />;

interface Props {
  trip: ExpressTrip;
  /**
   * Runs on a press of the button, which is there only while the trip's allow_cancel is truthy.
   */
  onCancel(): void;
}

/** How far a delivery has got. */
export function ExpressSteps({ trip, onCancel }: Props) {
  const translate = useTranslate();
  return (
    <View role="list" className="px-4 pt-5">
      <Step
        log={reached(true, trip.requested_date)}
        icon={icon("receipt-outline")}
        title={translate("delivery_status_placed")}
        hasNext
      >
        {!!trip.allow_cancel && (
          <Button
            title="request_cancel"
            tone="danger"
            size={36}
            hitSlop={6}
            className="mt-1 self-start"
            labelStyle={{ fontSize: 12 }}
            onPress={onCancel}
          />
        )}
      </Step>
      {isCanceled(trip.trip_status) ? (
        <Step isRefused icon={icon("close")} title={trip.trip_status} />
      ) : (
        <Way trip={trip} />
      )}
    </View>
  );
}

/**
 * Returns a fragment, so its steps become direct children of the same list as the placed step.
 */
function Way({ trip }: Pick<Props, "trip">) {
  const translate = useTranslate();
  // Must be an array, since its length is read without a check. An empty one makes the pickup the
  // last step.
  const drops = trip.drop_off_locations;
  // An empty name falls back to the translated word too, which ?? would not do.
  const driver = trip.driver?.fullname || translate("driver");
  // Drop-offs are numbered only when there are several: two of them end in 1 and 2, a single one
  // has no number. Their timestamps are used as they come, without the parser.
  return (
    <>
      <Step
        log={reached(!!trip.trip_id, trip.accept_date)}
        icon={icon("bicycle")}
        title={translate("express_status_accepted_header")}
        hasNext
      >
        <TextProximaSoft fontSize="small" className="text-muted-foreground">
          <TextProximaSoft className="font-bold">{driver}</TextProximaSoft>
          {` ${translate("express_status_accepted_desc")}`}
        </TextProximaSoft>
      </Step>
      <Step
        log={reached(!!trip.is_arrived, trip.start_date)}
        icon={icon("cube-outline")}
        title={translate("express_status_arrived_pickup_heder")}
        description={trip.address}
        hasNext={drops.length > 0}
      />
      {drops.map((drop, index) => (
        <Step
          key={index}
          log={drop.delivered ? { timestamp: drop.timestamp ?? undefined } : undefined}
          icon={icon("checkmark-done")}
          title={`${translate("express_status_finished_dropoff_header")} ${drops.length > 1 ? index + 1 : ""}`}
          description={drop.address}
          hasNext={index < drops.length - 1}
        >
          {!!drop.return_trip && <ReturnBadge remark={drop.return_trip_remark} />}
        </Step>
      ))}
    </>
  );
}
