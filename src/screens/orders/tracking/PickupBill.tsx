/*
 * Shows the bill of an order that the customer picks up: a heading, the store and then the ordered
 * items. Everything comes from the one order passed in, and nothing is kept between renders.
 * Picture and phone row each appear only if the company has that value. After delivery the
 * location text and the directions button join them, and that button draws nothing when the store
 * has no coordinates. A tap on the phone row passes the number to the dialler helper.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { dial } from "@/core/utils/dial";

import { OrderDetailItemList } from "../detail/OrderDetailItemList";
import type { OrderDetail } from "../shared/OrderDetail";
import { DirectionsButton } from "./StoreMap";

interface Props {
  order: OrderDetail;
  /** The map is gone then, so the store's place stands here. */
  isDelivered: boolean;
}

export function PickupBill({ order, isDelivered }: Props) {
  // May be missing, hence the optional chaining below: without a company the name stays blank,
  // while the items are still listed.
  const { company } = order;
  return (
    <View className="gap-3 rounded-xl bg-card p-4">
      <TextProximaSoft role="heading" className="font-bold" code="bill_details" />
      <View className="flex-row items-start gap-3">
        {!!company?.image && (
          <NetworkFastImage
            source={{ uri: company.image, width: 60 }}
            style={{ width: 60, height: 60, borderRadius: 8 }}
          />
        )}
        <View className="min-w-0 flex-1 items-start gap-1.5">
          <TextProximaSoft className="font-bold">{company?.name}</TextProximaSoft>
          {isDelivered && !!company?.location && (
            <TextProximaSoft fontSize="small" className="text-muted-foreground">
              {company.location}
            </TextProximaSoft>
          )}
          {isDelivered && <DirectionsButton store={company} size={36} />}
          {!!company?.phone && (
            <TouchableOpacity
              role="link"
              hitSlop={10}
              className="flex-row items-center gap-1.5"
              onPress={() => void dial(company.phone)}
            >
              <Icon set="Ionicons" name="call" size={14} className="text-info" />
              <TextProximaSoft className="text-info">{company.phone}</TextProximaSoft>
            </TouchableOpacity>
          )}
        </View>
      </View>
      <OrderDetailItemList orderDetail={order} />
    </View>
  );
}
