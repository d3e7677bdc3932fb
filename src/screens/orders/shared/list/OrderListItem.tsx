/*
 * Draws one order of the history as a card without state. The upper part is touchable and shows
 * the store, date, total, order number and status. `Calls` and `Help` follow outside it, so their
 * buttons don't open the order as well. Both depend on `contact_support`, though `Help` can also
 * appear for a rating alone. Phone calls to the store or driver are dialled from here, while the
 * other presses go to the caller's callbacks.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { dial } from "@/core/utils/dial";

import type { HistoryItem } from "../HistoryItem";
import { SupportButtons } from "../SupportButtons";
import { PickupBadge } from "./PickupBadge";

export interface OrderPresses {
  onPress(order: HistoryItem): void;
  /** Without it the order number is a part of the card. */
  onOrderNoPress?(order: HistoryItem): void;
}

/**
 * The callbacks for rating, calling and chatting pass through `OrderListItem` untouched, as
 * `help`, and are used in `Help`.
 */
interface Props extends OrderPresses {
  item: HistoryItem;
  onRate(): void;
  onCallSupport(): void;
  onChat(): void;
}

/** The card of one order, with whom it concerns and how it was. */
export function OrderListItem({ item, onPress, onOrderNoPress = onPress, ...help }: Props) {
  const translate = useTranslate();
  // Compares the status as it was sent, before translation, so the colour doesn't depend on the
  // language. Any other status, or none, takes the destructive colour.
  const isDelivered = item.status === "Delivered";
  return (
    <View className="rounded-xl bg-card">
      <TouchableOpacity role="button" className="gap-2 p-3" onPress={() => onPress(item)}>
        <View className="flex-row gap-3">
          <NetworkFastImage
            source={{ uri: item.image, width: 56 }}
            style={{ width: 56, height: 56, borderRadius: 8 }}
          />
          <View className="min-w-0 flex-1 gap-0.5">
            <View className="flex-row items-start justify-between gap-2">
              <TextProximaSoft fontSize="big" className="min-w-0 flex-1 font-bold">
                {item.company_name}
              </TextProximaSoft>
              {item.delivery_method === "pickup" && <PickupBadge />}
            </View>
            <TextProximaSoft fontSize="small" numberOfLines={2} className="text-muted-foreground">
              {item.company_addr}
            </TextProximaSoft>
          </View>
        </View>
        <View className="flex-row items-end justify-between gap-3">
          <TextProximaSoft fontSize={11} className="min-w-0 flex-1">
            <TextI18n code="order_date" /> {item.order_date_time}
          </TextProximaSoft>
          <TextProximaSoft>
            <TextI18n code="total" />
            {": "}
            <TextProximaSoft fontSize="big" className="font-bold text-brand">
              {`${item.currency_symbol ?? ""}${item.total ?? ""}`}
            </TextProximaSoft>
          </TextProximaSoft>
        </View>
        {!!item.scheduled_at && (
          <TextProximaSoft fontSize="small">
            <TextI18n code="scheduled_at" /> {item.scheduled_at}
          </TextProximaSoft>
        )}
        <View className="flex-row items-center justify-between gap-3">
          <TouchableOpacity role="link" hitSlop={10} onPress={() => onOrderNoPress(item)}>
            <TextProximaSoft className={item.tracking ? "text-info" : "text-muted-foreground"}>
              <TextI18n code="order_no" />
              {` #${item.order_no ?? ""}`}
            </TextProximaSoft>
          </TouchableOpacity>
          <TextProximaSoft
            className={cn(
              "min-w-0 flex-1 text-right",
              isDelivered ? "text-brand" : "text-destructive",
            )}
          >
            {item.status ? translate(item.status) : ""}
          </TextProximaSoft>
        </View>
      </TouchableOpacity>
      <Calls item={item} />
      <Help item={item} {...help} />
    </View>
  );
}

/** While the call centre is closed, the store itself answers. */
function Calls({ item }: Pick<Props, "item">) {
  const { contact_support, call_center_not_available, company_phone, driver_phone } = item;
  // A null phone drops its button below. With both numbers known, a closed call centre gives two
  // buttons and an open one gives only the driver's. `as const` keeps the codes as literal types
  // instead of plain strings.
  const calls = [
    { code: "call_store", phone: call_center_not_available ? company_phone : null },
    { code: "call_driver", phone: driver_phone },
  ] as const;
  // Without `contact_support` no number is offered, even if it is known. The check for at least
  // one phone avoids an empty strip with a border.
  if (!contact_support || calls.every(({ phone }) => !phone)) return null;
  return (
    <View className="flex-row gap-2 border-t border-border p-2">
      {calls.map(
        ({ code, phone }) =>
          !!phone && (
            <Button
              key={code}
              title={code}
              tone="outline"
              icon="call"
              size={44}
              className="flex-1"
              onPress={() => void dial(phone)}
            />
          ),
      )}
    </View>
  );
}

/**
 * Puts the rating on the left and support on the right, where `ml-auto` holds it even without a
 * rating. While the call centre is closed, `onCall` is left undefined, so `SupportButtons` offers
 * only the chat and `Calls` takes over with the store's number.
 */
function Help({
  item,
  onRate,
  onCallSupport,
  onChat,
}: Pick<Props, "item" | "onRate" | "onCallSupport" | "onChat">) {
  const { rating_driver, rating_company, allow_rating, contact_support } = item;
  // Either rating object is enough, whatever it holds. This picks only the look and the word,
  // "rated" or "rate".
  const isRated = !!rating_driver || !!rating_company;
  // Decides whether the button appears: rating must be allowed, or a value must already be there.
  // With `allow_rating` false and a driver's rating of 5, "rated" is shown and can still be
  // pressed. With a value of 0 or null instead, and none for the store, the button is gone
  // although `isRated` is true.
  const hasRating = !!allow_rating || !!rating_driver?.rating || !!rating_company?.rating;
  // With neither part to show, null keeps the bar's border and minimum height off the card.
  if (!hasRating && !contact_support) return null;
  return (
    <View className="min-h-12 flex-row items-center border-t border-border px-3">
      {hasRating && (
        <TouchableOpacity
          role="button"
          hitSlop={8}
          className={cn("rounded-full py-1.5", !isRated && "bg-accent px-3")}
          onPress={onRate}
        >
          <TextProximaSoft className={isRated ? "text-brand" : undefined}>
            {"★ "}
            <TextI18n code={isRated ? "rated" : "rate"} textTransform="capitalize" />
          </TextProximaSoft>
        </TouchableOpacity>
      )}
      {!!contact_support && (
        <View className="ml-auto flex-row items-center gap-1">
          <TextProximaSoft className="text-muted-foreground" code="support" />
          <SupportButtons
            onCall={item.call_center_not_available ? undefined : onCallSupport}
            onChat={onChat}
          />
        </View>
      )}
    </View>
  );
}
