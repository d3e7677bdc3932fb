/*
 * Draws one delivery place as a radio card of a given width, with a small button in its corner.
 * The card's press area and the corner button are siblings, so a press on one doesn't set off the
 * other, and an address that can't be chosen can still be edited or looked at. Service fills the
 * bottom line: the reason when the address isn't valid, otherwise the time and the fee.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { DeliveryLocation } from "@/core/store/records";
import { formatMinutes } from "@/core/utils/format";
import { formatDisplayAddress } from "@/core/utils/LocationUtils";
import type { CheckoutAddress } from "@/screens/address/shared/checkoutAddresses";

/** A saved address, or a place that isn't saved. */
export type AddressOnCard = DeliveryLocation &
  Pick<CheckoutAddress, "valid" | "valid_msg" | "delivery_fee" | "delivery_duration">;

interface Props {
  address: AddressOnCard;
  isActive: boolean;
  width: number;
  onPress(): void;
  /**
   * Its link is drawn whenever onInfoPress is missing, even if this handler isn't passed.
   */
  onEditPress?(): void;
  /** In place of the edit link. */
  onInfoPress?(): void;
}

/** One place to deliver to, with what that takes and costs. */
export function AddressCard({
  address,
  isActive,
  width,
  onPress,
  onEditPress,
  onInfoPress,
}: Props) {
  const translate = useTranslate();
  const label = address.address_type;
  const text = formatDisplayAddress(address);
  // Tells the corner buttons of several cards apart for a screen reader. An address without a type
  // is named by its text instead.
  const name = label || text;
  return (
    <View
      className={cn(
        "rounded-xl border",
        isActive ? "border-brand bg-brand" : "border-border bg-card",
      )}
      style={{ width }}
    >
      <TouchableOpacity
        role="radio"
        aria-checked={isActive}
        disabled={!address.valid}
        className={cn("min-h-[110px] grow gap-1 p-3", !address.valid && "opacity-60")}
        onPress={onPress}
      >
        <TextProximaSoft
          numberOfLines={1}
          className={cn("pr-14 font-bold", isActive && "text-white")}
        >
          {label}
        </TextProximaSoft>
        <TextProximaSoft numberOfLines={2} className={cn(isActive && "text-white")}>
          {text}
        </TextProximaSoft>
        <View className="grow" />
        <Service address={address} isActive={isActive} />
      </TouchableOpacity>
      <View className="absolute top-1 right-1">
        {onInfoPress ? (
          <TouchableOpacity
            role="button"
            aria-label={`${translate("detail")} ${name}`}
            hitSlop={10}
            className="p-2"
            onPress={onInfoPress}
          >
            <Icon
              set="Ionicons"
              name="information-circle-outline"
              size={20}
              className={isActive ? "text-white" : "text-info"}
            />
          </TouchableOpacity>
        ) : (
          <TouchableOpacity
            role="button"
            aria-label={`${translate("edit")} ${name}`}
            hitSlop={10}
            className="p-2"
            onPress={onEditPress}
          >
            <TextProximaSoft code="edit" className={isActive ? "text-white" : "text-info"} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

/**
 * Chooses what stands at the bottom of the card. On an active card the texts are white, since the
 * card itself then has the brand colour.
 */
function Service({ address, isActive }: { address: AddressOnCard; isActive: boolean }) {
  const { locale } = useLocale();
  const { valid, valid_msg, delivery_fee, delivery_duration, user_addr_id } = address;
  const color = isActive ? "text-white" : "text-muted-foreground";
  if (!valid) {
    // The message that came with the address goes first. A saved address without one gets the
    // general reason, while a place without user_addr_id shows nothing, because reason is then
    // false.
    const reason = valid_msg || (user_addr_id !== undefined && "out_of_service_area");
    return (
      !!reason && (
        <TextProximaSoft
          code={reason}
          fontSize="small"
          className={isActive ? "text-white" : "text-destructive"}
        />
      )
    );
  }
  // Number turns both null and an empty string into 0, so these are ruled out first: an unknown
  // fee must not read as free. "0.00" gives 0 and counts as free, "1.50" shows as $ 1.50, and a
  // missing fee leaves the row out.
  const isFree = delivery_fee != null && delivery_fee !== "" && Number(delivery_fee) === 0;
  // Free delivery stands out in its own colour, except on an active card, where it stays white
  // like the rest.
  const feeColor = isFree && !isActive ? "text-destructive" : color;
  // A duration that reads as a number, such as "25", goes through formatMinutes. Text such as
  // "20-30" becomes NaN, which is falsy, and shows as it came.
  return (
    <View className="flex-row flex-wrap items-center gap-x-4">
      {!!delivery_duration && (
        <View className="flex-row items-center gap-1">
          <Icon set="Ionicons" name="time-outline" size={16} className={color} />
          <TextProximaSoft fontSize="small" className={color}>
            {Number(delivery_duration)
              ? formatMinutes(Number(delivery_duration), locale)
              : delivery_duration}
          </TextProximaSoft>
        </View>
      )}
      {(isFree || !!delivery_fee) && (
        <View className="flex-row items-center gap-1">
          <Icon set="Ionicons" name="bicycle-outline" size={16} className={feeColor} />
          {isFree ? (
            <TextProximaSoft code="free_delivery" fontSize="small" className={feeColor} />
          ) : (
            <TextProximaSoft fontSize="small" className={feeColor}>
              {`$ ${delivery_fee}`}
            </TextProximaSoft>
          )}
        </View>
      )}
    </View>
  );
}
