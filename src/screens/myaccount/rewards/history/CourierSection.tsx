/*
 * Renders the courier part of a redeemed item in one of three forms, or nothing at all. Without a
 * trip it offers to book one, with a cancelled trip it shows the reason and may offer a new
 * booking, and with any other trip it links to the booking. The hook gets the redemption and the
 * trip together, and gives back whether a courier is offered and the two actions that the buttons
 * call. Nothing is kept in state here, so the form follows from the props and the hook on each
 * render.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { RedeemHistoryEntry, RedemptionExpressTrip } from "@/core/api/rewards";
import { useTranslations } from "@/core/i18n/useTranslations";

import { expressTexts } from "./expressTexts";
import { useCourier } from "./useCourier";

interface Props {
  redemption: RedeemHistoryEntry;
  /**
   * Undefined and null both count as no trip, and lead to the offer to book.
   */
  trip?: RedemptionExpressTrip | null;
  /** Whether there is still something to fetch. */
  isCollectable: boolean;
}

/** Lets a courier fetch the item, or shows the one who does. */
export function CourierSection({ redemption, trip, isCollectable }: Props) {
  const texts = useTranslations({ locales: expressTexts });
  const { isOffered, bookExpress, openExpress } = useCourier(redemption, trip);

  // Both conditions guard only the offer. Once there is a trip this branch is skipped, so the trip
  // still shows when isOffered or isCollectable is false.
  if (!trip) {
    if (!isOffered || !isCollectable) return null;
    return (
      <View className="gap-4">
        <View className="flex-row items-center gap-3">
          <Rule />
          <TextProximaSoft code="or" className="text-muted-foreground" />
          <Rule />
        </View>
        <View className="flex-row items-center gap-3">
          <View className="flex-1 gap-1">
            <TextProximaSoft className="font-bold">{texts.use_express}</TextProximaSoft>
            <TextProximaSoft fontSize={13} className="text-muted-foreground">
              {texts.driver_will_pickup_4u}
            </TextProximaSoft>
          </View>
          <Button title="book_now" tone="brand" size={44} onPress={bookExpress} />
        </View>
      </View>
    );
  }

  const { vehicle_types: vehicle, cancel_reason } = trip;
  // Shared by the two cards below. The orange icon wins, and an empty string also falls through to
  // the grey one because of ||. Without a vehicle the uri is undefined, and the 64 by 64 box still
  // keeps its place.
  const picture = (
    <NetworkFastImage
      source={{ uri: vehicle?.icon_orange || vehicle?.icon_gray, width: 64 }}
      contentFit="contain"
      style={{ width: 64, height: 64 }}
    />
  );
  // Compared in lower case, so "Cancelled" and "CANCELLED" both match. A trip without a status
  // does not count as cancelled. Booking again depends on isCollectable alone, not on isOffered.
  if (trip.trip_status?.toLowerCase() === "cancelled")
    return (
      <View className="flex-row items-center gap-3 rounded-2xl border border-destructive/40 bg-destructive/10 p-4">
        {picture}
        <View className="flex-1 items-start gap-2">
          <TextProximaSoft className="font-bold">{texts.express_cancelled}</TextProximaSoft>
          {cancel_reason && <TextProximaSoft>{cancel_reason}</TextProximaSoft>}
          {isCollectable && (
            <Button title="re_booking" tone="brand" size={40} onPress={bookExpress} />
          )}
        </View>
      </View>
    );
  return (
    <View className="gap-3">
      <TextProximaSoft role="heading" fontSize={16} className="font-bold">
        {texts.title}
      </TextProximaSoft>
      <View className="flex-row items-center gap-3 rounded-2xl border border-border bg-card p-4">
        {picture}
        <View className="flex-1 gap-1">
          <TextProximaSoft>{texts.sub_title}</TextProximaSoft>
          <TouchableOpacity role="link" className="min-h-8 justify-center" onPress={openExpress}>
            <TextProximaSoft className="text-info underline">{texts.see_booking}</TextProximaSoft>
          </TouchableOpacity>
        </View>
      </View>
    </View>
  );
}

/**
 * Each of the two lines takes an equal share of the width that the word between them leaves.
 */
const Rule = () => <View className="flex-1 border-t border-dashed border-muted-foreground/50" />;
