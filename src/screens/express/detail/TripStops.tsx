/*
 * Renders the places of a trip as cards, one component for the pickup and one for a drop-off. Each
 * gathers its contact line, its address and a link for requesting the address, and Stop lays them
 * out alike. The link takes the place of the address only while that is empty. It can be used only
 * while the trip is pending, and for a drop-off only once pickup_location_later is no longer set.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";
import { formatPrice } from "@/core/utils/format";

import { ReturnBadge } from "../parts/ReturnBadge";
import { StopCharges } from "../parts/StopCharges";
import { type ExpressDrop, type ExpressTrip, isPending } from "../shared/ExpressTrip";
import { RenderShareAddAddressLink } from "./RenderShareAddAddressLink";

interface StopProps {
  /** Missing while it is to be given later. */
  address?: string | null;
  remark?: string | null;
  /**
   * DropStop passes an empty string when neither name nor phone is known.
   */
  contact: string;
  /**
   * Picks the colour of the dot once there is an address; without one, both kinds show a hollow
   * ring.
   */
  isPickup?: boolean;
  /** Asks for the missing address. */
  request: ReactNode;
  /**
   * A false value draws nothing, so a caller may pass a condition joined with &&.
   */
  badge?: ReactNode;
  children?: ReactNode;
}

/**
 * An empty address counts as missing just like null. The dot and the text test the same value, so
 * a hollow ring and the request appear together.
 */
const Stop = ({ address, remark, contact, isPickup, request, badge, children }: StopProps) => (
  <View className="flex-row gap-3 rounded-xl border border-border bg-card p-3">
    <View
      className={cn(
        "mt-1 size-3.5 rounded-full",
        !address ? "border-2 border-muted-foreground" : isPickup ? "bg-brand" : "bg-destructive",
      )}
    />
    <View className="min-w-0 flex-1 gap-1.5">
      {badge}
      {address ? <TextProximaSoft className="font-bold">{address}</TextProximaSoft> : request}
      {!!remark && (
        <TextProximaSoft className="font-bold text-destructive">{remark}</TextProximaSoft>
      )}
      <TextProximaSoft className="text-muted-foreground">{contact}</TextProximaSoft>
      {children}
    </View>
  </View>
);

/** Where a trip begins. */
export function PickupStop({ trip }: { trip: ExpressTrip }) {
  const translate = useTranslate();
  // Empty parts are removed before joining, so no separator stands alone: "Sophea" without a phone
  // stays "Sophea", and with one becomes "Sophea | 012345678".
  const contact = [trip.customer_name, trip.phone].filter(Boolean).join(" | ");
  return (
    <Stop
      isPickup
      address={trip.address}
      remark={trip.address_remark}
      contact={`${translate("contact")}: ${contact}`}
      request={
        <RenderShareAddAddressLink
          label="share_link_with_sender"
          link={trip.pickup_deep_link}
          disabled={!isPending(trip)}
        />
      }
    />
  );
}

/** One of the places where it leads. */
export function DropStop({ trip, drop }: { trip: ExpressTrip; drop: ExpressDrop }) {
  const translate = useTranslate();
  const { locale } = useLocale();
  // When this comes out empty, the && below leaves out the recipient label too.
  const contact = [drop.recipient_name, drop.phone].filter(Boolean).join(", ");
  // The collected amount counts only with is_cash_collection set; otherwise StopCharges gets
  // undefined, whatever collect_amount holds. A return drop carries a badge, and its share link
  // goes without the receiver label.
  return (
    <Stop
      address={drop.address}
      remark={drop.address_remark}
      contact={contact && `${translate("recipient")}: ${contact}`}
      badge={!!drop.return_trip && <ReturnBadge remark={drop.return_trip_remark} />}
      request={
        <RenderShareAddAddressLink
          label={drop.return_trip ? undefined : "share_link_with_receiver"}
          link={drop.drop_deeplink}
          // The sender's own address comes first.
          disabled={!isPending(trip) || !!trip.pickup_location_later}
        />
      }
    >
      <View>
        <StopCharges
          isPaidByRecipient={!!drop.payment_by_receiver}
          fare={drop.fare}
          collected={drop.is_cash_collection ? drop.collect_amount : undefined}
          charge={drop.collection_charge}
          rule={drop.template_collection_charge}
        />
        {drop.extra_services.length > 0 && (
          <View className="gap-1 border-t border-border py-2">
            <TextProximaSoft>{`${translate("additional_service")}:`}</TextProximaSoft>
            {drop.extra_services.map((service, index) => (
              <View key={index} className="flex-row justify-between gap-3">
                <TextProximaSoft className="min-w-0 flex-1">
                  {`— ${AppUtils.getLocaleField(service, "name", locale, service.name_en) ?? ""}`}
                </TextProximaSoft>
                <TextProximaSoft>{`$ ${formatPrice(service.price ?? 0)}`}</TextProximaSoft>
              </View>
            ))}
          </View>
        )}
      </View>
    </Stop>
  );
}
