/*
 * Draws one entry of a timeline: the time on the left, a round icon with the line to the next
 * step, then the texts. `timeOf` turns either form of a log's time into a dayjs date or undefined.
 * Whether there is a log decides the colours, and `isRefused` overrides them for the icon and
 * title.
 */
import dayjs from "dayjs";
import customParseFormat from "dayjs/plugin/customParseFormat";
import type { ReactNode } from "react";
import { View } from "react-native";

import { TextColor } from "@/components/text/TextColor";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { toNumber } from "@/core/utils/money";

import type { StatusLog } from "./TrackingData";

// Has to run before `timeOf` parses a `date_time`: without the plugin dayjs ignores the format it
// is given.
dayjs.extend(customParseFormat);

type Time = Pick<StatusLog, "timestamp" | "date_time">;

function timeOf({ timestamp, date_time }: Time) {
  // Digits in text must become a number first, or dayjs would read them as a written date. Text
  // that is no number, such as an ISO date, goes to dayjs unchanged. `date_time` is parsed with
  // English month names, whatever language the app uses.
  const time = timestamp
    ? dayjs(toNumber(timestamp) ?? timestamp)
    : date_time && dayjs(date_time, "DD/MMM/YYYY hh:mm A", "en");
  // A date that can't be read gives undefined, which leaves the time column empty. The switch from
  // "en" to the current locale lets "A" follow the app's language.
  return time && time.isValid() ? time.locale(dayjs.locale()) : undefined;
}

interface Props {
  /** When it was reached. Absent while it is still to come. */
  log?: Time;
  icon: ReactNode;
  title: ReactNode;
  description?: string | null;
  /** The order ends here, without having arrived. */
  isRefused?: boolean;
  /** Draws the way on to the next step. */
  hasNext?: boolean;
  right?: ReactNode;
  /** Below the title. */
  children?: ReactNode;
}

/** One step of an order or a parcel, with the time at which it was reached. */
export function Step({
  log,
  icon,
  title,
  description,
  isRefused = false,
  hasNext = false,
  right,
  children,
}: Props) {
  // A log without a readable time still counts as reached; only the time is left out.
  const time = log && timeOf(log);
  // A refused step is large even without a log. The small circle takes up the same height: 30 plus
  // two margins of 5 makes 40.
  const isLarge = log || isRefused;
  return (
    <View role="listitem" className="min-h-16 flex-row gap-3">
      <View className="w-[58px] items-end pt-0.5">
        {time && (
          <>
            <TextProximaSoft numberOfLines={1} adjustsFontSizeToFit>
              {time.format("hh:mm")}
            </TextProximaSoft>
            <TextProximaSoft
              numberOfLines={1}
              adjustsFontSizeToFit
              fontSize="small"
              className="text-muted-foreground"
            >
              {time.format("A")}
            </TextProximaSoft>
          </>
        )}
      </View>
      <View className="w-10 items-center">
        <TextColor value="text-white">
          <View
            className={cn(
              "items-center justify-center rounded-full",
              isLarge ? "size-10" : "my-[5px] size-[30px] opacity-50",
              isRefused ? "bg-destructive" : log ? "bg-brand" : "bg-muted-foreground",
            )}
          >
            {icon}
          </View>
        </TextColor>
        {hasNext && <View className={cn("w-0.5 flex-1", log ? "bg-brand" : "bg-border")} />}
      </View>
      <View className="min-w-0 flex-1 gap-1 pt-2 pb-5">
        <TextProximaSoft
          fontSize={15}
          className={cn(isRefused ? "text-destructive" : !log && "text-muted-foreground")}
        >
          {title}
        </TextProximaSoft>
        {children}
        {!!description && (
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {description}
          </TextProximaSoft>
        )}
      </View>
      {right}
    </View>
  );
}
