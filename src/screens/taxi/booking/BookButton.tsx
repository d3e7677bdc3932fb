/*
 * Renders the button that asks for a ride, deriving its label and state from the booking on each
 * render. The vehicle's name goes along as the label's parameter, with the group's title as a
 * fallback.
 */
import { PrimaryButton } from "@/components/buttons/PrimaryButton";
import { Icon } from "@/components/pictures/Icon";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";

import type { TaxiBooking } from "./useTaxiBooking";

/** What the button says: that it books, or what is still missing. */
function labelOf({ isAvailable, isNeedSetDropOff, isChosen, nearby }: TaxiBooking) {
  if (isAvailable && !isNeedSetDropOff) return "book_now";
  if (!isChosen) return "please_select_vehicle";
  // A drop-off that is still needed doesn't disable the button by itself, so a press on this label
  // can reach `onRequestDispatch`.
  if (isNeedSetDropOff) return "please_select_drop_off";
  // Without an answer about nearby drivers nothing can be said of availability yet, hence the
  // dots.
  return nearby.data ? "n_not_available" : "...";
}

export function BookButton({ booking }: { booking: TaxiBooking }) {
  const { locale } = useLocale();
  const { vehicle, group } = booking;
  const name = AppUtils.getLocaleField(vehicle, "name", locale, vehicle?.name_en) ?? group?.title;
  const label = labelOf(booking);
  return (
    <PrimaryButton
      label={label}
      param={name ?? ""}
      disabled={!booking.isAvailable || booking.isBusy}
      loading={booking.isBusy || booking.nearby.isLoading}
      rightIcon={
        label === "book_now" ? (
          <Icon set="Feather" name="arrow-right" size={18} className="text-white" />
        ) : undefined
      }
      onPress={booking.onRequestDispatch}
    />
  );
}
