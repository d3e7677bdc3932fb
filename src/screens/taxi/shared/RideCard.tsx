import type { ReactElement } from "react";
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { DropIcon, PickupIcon } from "@/components/map/pins";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";

import { RebookButtons } from "./RebookButtons";
import { TaxiStatusBadge } from "./TaxiStatusBadge";
import type { TaxiTrip } from "./TaxiTrip";

interface HelpProps {
  ride: TaxiTrip;
  onRate(): void;
  onCallSupport(): void;
  /** Absent where support is only called. */
  onMessageSupport?(): void;
}

interface Props extends HelpProps {
  /** Offers to book the ride again. */
  canRebook?: boolean;
  isOpening: boolean;
  onPress(): void;
}

/** A ride with its way, and what can be done about it. */
export function RideCard({ ride, canRebook = false, isOpening, onPress, ...help }: Props) {
  const drops = entriesOf(ride.drop_off_locations);
  const last = drops.at(-1);
  return (
    <View className="rounded-xl bg-card">
      <TouchableOpacity
        role="button"
        aria-busy={isOpening}
        disabled={isOpening}
        className="gap-2 p-3"
        onPress={onPress}
      >
        <View className="flex-row items-center justify-between gap-3">
          <TaxiStatusBadge status={ride.trip_status ?? ""} />
          {!!ride.start_date && <TextProximaSoft>{ride.start_date}</TextProximaSoft>}
        </View>
        <Stop icon={<PickupIcon />} address={ride.address} />
        {drops.length > 1 && <TextProximaSoft className="pl-2">.....</TextProximaSoft>}
        {last && <Stop icon={<DropIcon />} address={last.address} />}
        <TextProximaSoft className="text-right">
          <TextI18n code="total" />
          {": $ "}
          <TextProximaSoft className="font-bold">{ride.total}</TextProximaSoft>
        </TextProximaSoft>
      </TouchableOpacity>
      {canRebook && <RebookButtons ride={ride} className="px-3 pb-3" />}
      <Help ride={ride} {...help} />
    </View>
  );
}

const Stop = ({ icon, address }: { icon: ReactElement; address?: string | null }) => (
  <View className="flex-row items-center gap-2">
    <View className="w-7 items-center">{icon}</View>
    <TextProximaSoft numberOfLines={2} className="min-w-0 flex-1">
      {address}
    </TextProximaSoft>
  </View>
);

const Help = ({ ride, onRate, onCallSupport, onMessageSupport }: HelpProps) =>
  (!!ride.contact_support || !!ride.allow_rating) && (
    <View className="min-h-12 flex-row items-center justify-between border-t border-border px-3">
      {!!ride.contact_support && (
        <View className="flex-row items-center gap-1">
          <TextProximaSoft className="text-muted-foreground" code="support" />
          <IconButton
            set="MaterialCommunityIcons"
            icon="phone-in-talk"
            label="call_support"
            look="round"
            onPress={onCallSupport}
          />
          {onMessageSupport && (
            <IconButton
              set="MaterialCommunityIcons"
              icon="message-text"
              label="message"
              look="round"
              onPress={onMessageSupport}
            />
          )}
        </View>
      )}
      {!!ride.allow_rating && (
        <TouchableOpacity
          role="button"
          hitSlop={8}
          className="ml-auto rounded-full bg-accent px-3 py-1.5"
          onPress={onRate}
        >
          <TextProximaSoft>
            {"★ "}
            <TextI18n code="rate" />
          </TextProximaSoft>
        </TouchableOpacity>
      )}
    </View>
  );
