/*
 * Shows one of two buttons on a running ride: a way to the contacts screen for people without
 * contacts, or the panic button itself. The panic button sends the trip's point and request id
 * through TaxiPanicApi, turns into a spinner while that runs, and reports the outcome by toast or
 * dialog.
 */
import { useMutation } from "@tanstack/react-query";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { inform, showToast } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useTranslate } from "@/core/i18n/useTranslate";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { pointOf } from "@/core/utils/LocationUtils";

import type { TaxiTrip } from "../shared/TaxiTrip";
import { TaxiPanicApi, useEmergencyContacts } from "./EmergencyContactApi";

interface Props {
  trip: TaxiTrip;
  onNavigateToEmergencyScreen(): void;
}

/** Calls for help at once, with one press. Whoever has named nobody is asked to. */
export function PanicButton({ trip, onNavigateToEmergencyScreen }: Props) {
  const translate = useTranslate();
  const contacts = useEmergencyContacts();
  const panic = useMutation({
    mutationKey: ["mutateCustomerTaxiPanic"],
    mutationFn: TaxiPanicApi.customerTaxiPanic,
    // Without a message from the server, success goes by without a toast. With one, it stays for
    // ten seconds.
    onSuccess({ message }) {
      if (message) showToast({ text: message, type: "success", position: "TOP", duration: 10_000 });
    },
    // A dialog opens when the failure carries a message of its own.
    onError(failure) {
      const text = firstMessage(failure);
      if (text) void inform({ title: "panic", text });
    },
  });

  // True for a loaded, empty list alone. While the contacts load, or when loading them failed,
  // `data` is undefined and the panic button shows, so a slow or failed list does not stand in the
  // way of a call.
  if (contacts.data?.length === 0)
    return (
      <TouchableOpacity
        role="button"
        className="h-9 shrink justify-center rounded-full bg-background px-4"
        style={StyleHelper.shadow(5)}
        onPress={onNavigateToEmergencyScreen}
      >
        <TextProximaSoft code="add_emergency_contact" numberOfLines={1} />
      </TouchableOpacity>
    );

  // Taken from the trip, not from the device's position at the time of the press.
  const point = pointOf(trip);
  // The call needs both this and the point; `onPress` sends nothing when either is missing.
  const { request_id: requestId } = trip;
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("panic")}
      aria-busy={panic.isPending}
      hitSlop={6}
      className="size-9 items-center justify-center rounded-full bg-destructive"
      style={StyleHelper.shadow(5)}
      onPress={() => point && requestId && panic.mutate({ ...point, requestId })}
    >
      <View className="size-6.5 items-center justify-center rounded-full bg-white">
        {panic.isPending ? (
          <Spinner size="small" className="text-destructive" />
        ) : (
          <Icon set="MaterialCommunityIcons" name="alarm-light" size={17} color="#E5484D" />
        )}
      </View>
    </TouchableOpacity>
  );
}
