import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useTranslate } from "@/core/i18n/useTranslate";
import { share } from "@/platform/share";

import type { TaxiTrip } from "../shared/TaxiTrip";

/** Hands on a link by which others can follow the ride. */
export function ShareTrackingButton({ trip }: { trip: TaxiTrip }) {
  const translate = useTranslate();
  const { disable_sharing, share_tracking_link: link, trip_id } = trip;
  if (disable_sharing || !link) return null;
  const message = `Here's the tracking link for my trip #${trip_id} on Zorvik. \n${link}`;
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("share")}
      hitSlop={6}
      className="size-9 items-center justify-center rounded-full bg-background"
      style={StyleHelper.shadow(5)}
      onPress={() => void share({ title: "Taxi tracking link", message }).catch(() => {})}
    >
      <Icon set="Ionicons" name="share-social" size={18} />
    </TouchableOpacity>
  );
}
