/*
 * Offers a row of buttons for reaching an order's driver. The phone button needs a number and the
 * chat button a tracking channel, while the free call is always there. The free call goes over a
 * channel named after the customer's and the driver's ids, and the exported helper lets other code
 * derive the same name.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { openAbove } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { dial } from "@/core/utils/dial";
import { callDriver } from "@/screens/chat/shared/openCall";

import type { OrderDetail } from "../shared/OrderDetail";
import type { TrackingData } from "../shared/TrackingData";

interface ButtonProps {
  icon: IconName<"MaterialCommunityIcons">;
  code: "call" | "free" | "chat";
  /** What listeners hear in place of the text. */
  name?: string;
  onPress(): void;
}

/**
 * Without a `name` there is no separate label, and the visible text has to speak for the button.
 */
const OrderCallButton = ({ icon, code, name, onPress }: ButtonProps) => (
  <TouchableOpacity
    role="button"
    aria-label={name}
    hitSlop={4}
    className="h-9 flex-row items-center gap-1 rounded-full bg-accent px-2"
    onPress={onPress}
  >
    <Icon set="MaterialCommunityIcons" name={icon} size={16} className="text-brand" />
    <TextProximaSoft fontSize="small" code={code} />
  </TouchableOpacity>
);

/** The channel on which the customer and the driver ring each other. */
export const callChannelOf = (userId: unknown, order: OrderDetail) =>
  userId && order.driver?.id ? `${String(userId)}_${order.driver.id}` : undefined;

/** Reaches the driver by phone, by a free call and by chat. */
export function DriverContact({
  order,
  phone,
}: { order: OrderDetail } & Pick<TrackingData, "phone">) {
  const translate = useTranslate();
  // While no user is known, a free call goes out without a caller's name and without a channel.
  const user = useUserInfo();
  const { driver, order_no, tracking_channel } = order;

  // User 7 and driver 42 get the channel "7_42"; if either id is missing, it is undefined. The `??
  // undefined` turns null into a plainly absent value.
  const callThroughApp = () =>
    callDriver(driver ?? {}, {
      order_no: order_no ?? undefined,
      callerName: user?.fullname ?? undefined,
      socket_channel: callChannelOf(user?.id, order),
    });

  // `String` would turn a missing channel into the word "undefined", so this relies on its button
  // being shown only when there is a channel.
  const chat = () =>
    openAbove("TripChatScreen", {
      channel: String(tracking_channel),
      name: driver?.name ?? undefined,
      profile: driver?.image ?? undefined,
      subtitle: `${translate("driver")} | #${order_no ?? ""}`,
      service: "delivery",
    });

  return (
    <View className="flex-row flex-wrap gap-1.5 py-1">
      {!!phone && (
        <OrderCallButton icon="phone-in-talk" code="call" onPress={() => void dial(phone)} />
      )}
      <OrderCallButton icon="phone-outgoing" code="free" onPress={callThroughApp} />
      {!!tracking_channel && (
        <OrderCallButton
          icon="chat"
          code="chat"
          name={translate("chat_with_driver")}
          onPress={chat}
        />
      )}
    </View>
  );
}
