/*
 * Offers the way back as a checkbox, with its price and a remark once it is ticked. The answers
 * live in the returnTrip state of the controller, while the price is read from the estimate. For a
 * booking already made, isFixed locks the box and turns the remark into plain text.
 */
import { View } from "react-native";

import { CheckBox } from "@/components/fields/CheckBox";
import { TextArea } from "@/components/fields/TextArea";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { toNumber } from "@/core/utils/money";

import type { ExpressEstimation } from "../shared/ExpressEstimation";
import type { DeliveryHome } from "./useDeliveryHomeController";

interface Props extends Pick<DeliveryHome, "returnTrip"> {
  estimation?: ExpressEstimation;
  /** Its price is a former one. */
  isPale: boolean;
  /** It was decided when the delivery was booked. */
  isFixed: boolean;
}

/**
 * Adds up the legs marked as the way back: legs of 2.50 (not marked) and 1.25 (marked) give 1.25.
 * The mark is tested for truthiness, so it must not arrive as the string "0". A total that can't
 * be read counts as 0, and so does a missing estimate, which shows as $0.00.
 */
const priceOf = (estimation?: ExpressEstimation) =>
  (estimation?.detail ?? [])
    .filter(({ return_trip }) => return_trip)
    .reduce((sum, { total }) => sum + (toNumber(total) ?? 0), 0);

/** Whether the driver brings something back to the sender. */
export function ReturnTrip({
  returnTrip: { isReturning, setIsReturning, remark, setRemark },
  estimation,
  isPale,
  isFixed,
}: Props) {
  const translate = useTranslate();
  // When fixed, an empty remark leaves no line at all, whereas the editable field stays visible
  // while empty.
  return (
    <View className="gap-2">
      <View className="flex-row items-center justify-between gap-3">
        <CheckBox
          checked={isReturning}
          disabled={isFixed}
          label={translate("return_trip")}
          wrapperStyle={{ paddingBottom: 0 }}
          onChange={setIsReturning}
        />
        {isReturning && (
          <TextProximaSoft className={cn("font-bold", isPale && "opacity-50")}>
            {`$${priceOf(estimation).toFixed(2)}`}
          </TextProximaSoft>
        )}
      </View>
      <Paragraph code="msg_return_trip_notice" fontSize="small" className="text-muted-foreground" />
      {isReturning &&
        (isFixed ? (
          !!remark && <TextProximaSoft>{remark}</TextProximaSoft>
        ) : (
          <TextArea
            value={remark}
            onChangeText={setRemark}
            placeholder="Return trip remark ..."
            lines={5}
          />
        ))}
    </View>
  );
}
