import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { formatPrice } from "@/core/utils/format";

import type { ExpressTrip } from "../shared/ExpressTrip";
import { StatusBadge } from "../shared/StatusBadge";

interface Props {
  data: ExpressTrip;
  onItemPress(): void;
  onCallSupportPress(): void;
  onMessageSupportPress(): void;
  onRatePress(): void;
}

/** A delivery among others. */
export function ExpressHistoryListItem({
  data: trip,
  onItemPress,
  onCallSupportPress,
  onMessageSupportPress,
  onRatePress,
}: Props) {
  const translate = useTranslate();
  const drops = trip.drop_off_locations;
  const last = drops.at(-1);
  const isRated = Number(trip.rating) > 0;
  return (
    <View className="mx-4 mb-3 overflow-hidden rounded-xl border border-border bg-card">
      <TouchableOpacity role="button" className="gap-2 p-3" onPress={onItemPress}>
        {!!trip.requested_date && (
          <TextProximaSoft fontSize={16} className="font-bold">
            {trip.requested_date}
          </TextProximaSoft>
        )}
        <Place address={trip.address} className="rounded-full bg-brand" />
        {drops.length > 1 && (
          <TextProximaSoft className="-my-2 text-muted-foreground">.....</TextProximaSoft>
        )}
        {last && <Place address={last.address} className="rounded-full bg-destructive" />}
        <View className="flex-row items-center justify-between gap-3">
          <StatusBadge status={trip.trip_status} />
          <TextProximaSoft className="font-bold">
            {`${translate("total")}: $ ${formatPrice(trip.total) ?? ""}`}
          </TextProximaSoft>
        </View>
      </TouchableOpacity>
      <View className="flex-row items-center justify-between">
        {trip.contact_support ? (
          <View className="flex-row items-center gap-1 rounded-tr-xl bg-muted pl-3">
            <TextProximaSoft code="support" />
            <IconButton
              set="MaterialCommunityIcons"
              icon="phone-outgoing"
              label="call_support"
              size={18}
              onPress={onCallSupportPress}
            />
            <IconButton
              set="MaterialCommunityIcons"
              icon="message-text-outline"
              label="message"
              size={18}
              onPress={onMessageSupportPress}
            />
          </View>
        ) : (
          <View />
        )}
        {(!!trip.allow_rating || isRated) && (
          <TouchableOpacity
            role="button"
            className="min-h-11 justify-center rounded-tl-xl bg-muted px-4"
            onPress={onRatePress}
          >
            <TextProximaSoft className={cn(isRated && "text-brand")}>
              {`★ ${translate(isRated ? "rated" : "rate")}`}
            </TextProximaSoft>
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

const Place = ({ address, className }: { address?: string | null; className: string }) => (
  <View className="flex-row items-center gap-3">
    <View className={cn("size-2.5", className)} />
    <TextProximaSoft
      numberOfLines={2}
      code={address || "waiting_for_location"}
      className={cn("min-w-0 flex-1", !address && "text-muted-foreground")}
    />
  </View>
);
