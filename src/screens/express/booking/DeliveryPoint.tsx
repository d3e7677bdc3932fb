/*
 * Draws one stop as a card: a round mark for the pickup or a square one for a drop-off, then its
 * place and contact, or a prompt while there is no stop. Drop-offs also show who pays, the price
 * of their leg and the extra services, which the pickup leaves out. Whether onPress is given
 * decides if the card acts as a button. Prices arrive through props, so the caller has to match
 * each leg to its stop.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { CheckBox } from "@/components/fields/CheckBox";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import type { ExpressExtraService, ExpressStop } from "@/core/store/express";
import { AppUtils } from "@/core/utils/AppUtils";
import { formatPrice } from "@/core/utils/format";
import { kindOfPlace } from "@/screens/address/shared/kindOfPlace";

import { StopCharges } from "../parts/StopCharges";
import type { ExpressLeg } from "../shared/ExpressEstimation";

interface Props {
  type: ExpressStop["type"];
  /** Absent while the stop is to be filled in. */
  stop?: ExpressStop;
  /** What the way there costs. */
  leg?: ExpressLeg;
  /** That price is a former one. */
  isPale?: boolean;
  /** The price is being asked for. */
  isAwaited?: boolean;
  /**
   * Shown as ticked boxes that can't be changed here, and only for a drop-off that is filled in.
   */
  extraServices?: ExpressExtraService[];
  /** Without it the stop only shows. */
  onPress?(): void;
}

/** One stop of the booking. */
export function DeliveryPoint({
  type,
  stop,
  leg,
  isPale = false,
  isAwaited = false,
  extraServices = [],
  onPress,
}: Props) {
  const { locale } = useLocale();
  const isPickup = type === "pickup";
  // Role, press and chevron all hang on onPress, so a card that only shows isn't announced as a
  // button. A drop-off whose payer is anything but "sender", a missing one included, counts as
  // paid by the recipient.
  return (
    <TouchableOpacity
      role={onPress && "button"}
      disabled={!onPress}
      className="flex-row gap-3 rounded-xl border border-border bg-card p-3"
      onPress={onPress}
    >
      <View
        className={cn(
          "mt-1 size-3.5",
          isPickup ? "rounded-full bg-brand" : "rounded-[3px] bg-destructive",
        )}
      />
      <View className="min-w-0 flex-1 gap-1.5">
        {stop ? (
          <>
            <Place stop={stop} />
            {!isPickup && (
              <View>
                <StopCharges
                  alwaysNamesPayer
                  isPaidByRecipient={stop.payer !== "sender"}
                  fare={leg?.total}
                  collected={stop.collectionAmount}
                  charge={leg?.collection_charge}
                  rule={leg?.template_collection_charge}
                  isPale={isPale}
                  isAwaited={isAwaited}
                />
                {extraServices.map((service) => (
                  <CheckBox
                    key={service.id}
                    round
                    checked
                    disabled
                    wrapperStyle={{ paddingBottom: 0, paddingTop: 8 }}
                    label={`${AppUtils.getLocaleField(service, "name", locale, service.name_en)}  $${formatPrice(service.price ?? 0)}`}
                  />
                ))}
              </View>
            )}
          </>
        ) : (
          <TextProximaSoft
            code={isPickup ? "set_collection_details" : "set_dropoff"}
            className="text-muted-foreground"
          />
        )}
      </View>
      {onPress && (
        <Icon set="Ionicons" name="chevron-forward" size={18} className="text-muted-foreground" />
      )}
    </TouchableOpacity>
  );
}

/**
 * Names the place by its address text. If that is empty, as it can be for a point known only by
 * its coordinates, the kind of place is shown instead, and without an address the line stays
 * blank. The bar between name and phone appears only when both are there.
 */
function Place({ stop }: { stop: ExpressStop }) {
  const { address, contactName, contactPhone } = stop;
  // Either flag takes precedence over the address, so even a stop that has one reads as
  // "add_address_later" while its flag is set.
  const isLater = stop.pickup_location_later || stop.drop_location_later;
  return (
    <>
      {isLater ? (
        <TextProximaSoft code="add_address_later" className="font-bold" />
      ) : (
        <TextProximaSoft numberOfLines={2} className="font-bold">
          {address && (address.address || <TextI18n code={kindOfPlace(address)} />)}
        </TextProximaSoft>
      )}
      <View className="flex-row items-center gap-x-2">
        {!!contactName && (
          <Contact icon="person-outline" className="min-w-0 shrink">
            {contactName}
          </Contact>
        )}
        {!!contactName && !!contactPhone && (
          <TextProximaSoft className="text-muted-foreground">|</TextProximaSoft>
        )}
        {!!contactPhone && <Contact icon="call-outline">{contactPhone}</Contact>}
      </View>
    </>
  );
}

/**
 * Keeps to one line and cuts off what doesn't fit. Place lets the name shrink through className
 * but not the phone, so a long name is shortened before the number loses any digits.
 */
const Contact = ({
  icon,
  className,
  children,
}: {
  icon: "person-outline" | "call-outline";
  className?: string;
  children: string;
}) => (
  <View className={cn("flex-row items-center gap-1", className)}>
    <Icon set="Ionicons" name={icon} size={14} className="text-muted-foreground" />
    <TextProximaSoft
      numberOfLines={1}
      fontSize="small"
      className="min-w-0 shrink text-muted-foreground"
    >
      {children}
    </TextProximaSoft>
  </View>
);
