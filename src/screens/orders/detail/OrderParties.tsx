/*
 * Shows who takes part in an order and offers to call them. The order says whether its call centre
 * is unavailable, the history item whether support may be contacted, and a button also needs a
 * phone number. StoreCall is used on its own by the cards of a Cloud order as well, while
 * DriverRow has a stricter rule for the history item.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { dial } from "@/core/utils/dial";

import type { HistoryItem } from "../shared/HistoryItem";
import type { OrderCompany, OrderDetail } from "../shared/OrderDetail";
import { OrderParty } from "./OrderParty";

/**
 * Partial, so contact_support may be missing even when there is an item. That counts as a no.
 */
type Opened = Partial<HistoryItem> | undefined;

interface Props {
  order: OrderDetail;
  /** The row that the order was opened from. */
  historyItem: Opened;
  /**
   * Given by the caller, as a Cloud order is headed by its Cloud and not by a company. The call
   * button still uses the order's own company.
   */
  name?: string | null;
  place?: string | null;
}

interface CallProps {
  /**
   * Used directly as the button's title.
   */
  code: "call" | "call_driver";
  phone: string;
}

const CallButton = ({ code, phone }: CallProps) => (
  <Button title={code} tone="outline" icon="call" size={40} onPress={() => void dial(phone)} />
);

interface StoreCallProps {
  order: OrderDetail;
  historyItem?: Opened;
  /**
   * Separate from the order, since each part of a Cloud order has its own store.
   */
  store?: OrderCompany | null;
}

/** A store can be called itself while no call centre helps. */
export function StoreCall({ order, historyItem, store }: StoreCallProps) {
  // No history item at all allows the call, but an item without contact_support forbids it. So
  // undefined passes here, and { contact_support: false } doesn't.
  const isOffered = !historyItem || historyItem.contact_support;
  // All conditions must hold: a phone number alone gives no button while the call centre is
  // available.
  if (!isOffered || !order.call_center_not_available || !store?.phone) return null;
  return <CallButton code="call" phone={store.phone} />;
}

/** Who sells, and where the order goes. */
export function OrderParties({ order, historyItem, name, place }: Props) {
  // Without a customerAddress the second half is left out along with its divider, and the delivery
  // instruction goes with it.
  const { company, customerAddress, delivery_instruction } = order;
  return (
    <View className="rounded-xl bg-card">
      <OrderParty
        icon="storefront"
        name={name}
        place={place}
        right={<StoreCall order={order} historyItem={historyItem} store={company} />}
      />
      {customerAddress && (
        <>
          <View className="mx-4 border-t border-border" />
          <OrderParty
            icon="location"
            name={customerAddress.vAddressType}
            place={customerAddress.vServiceAddress}
          >
            {!!delivery_instruction && (
              <TextProximaSoft color={BaseTheme.colors.secondary}>
                <TextI18n code="instruction" /> {delivery_instruction}
              </TextProximaSoft>
            )}
          </OrderParty>
        </>
      )}
    </View>
  );
}

/** The driver, while they can be called. */
export function DriverRow({ order, historyItem }: Pick<Props, "order" | "historyItem">) {
  const { driver, call_center_not_available } = order;
  // Unlike for the store, a missing history item forbids the call here. The whole row goes, so the
  // driver's name isn't shown either.
  if (!historyItem?.contact_support || !call_center_not_available || !driver?.phone) return null;
  // The colon after the label appears for Cloud orders only, and a driver without a name leaves
  // the rest blank.
  return (
    <View className="flex-row items-center justify-between gap-3">
      <TextProximaSoft className="min-w-0 flex-1">
        <TextI18n code="by" />
        {`${order.cloud_details ? ":" : ""} ${driver.name ?? ""}`}
      </TextProximaSoft>
      <CallButton code="call_driver" phone={driver.phone} />
    </View>
  );
}
