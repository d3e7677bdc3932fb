/*
 * Offers two ways to support from within a message: one button for the contact screen, and one for
 * a chat about the order. Neither opens its screen directly. Each hands leaveFor a function, and
 * whoever renders the block decides when to run it.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { openAbove } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import { useOrderSupportChat } from "../shared/useOrderSupportChat";

interface Props {
  /**
   * Only the chat is told about it; the contact screen opens without params.
   */
  orderNo: Id;
  /** Lets the message close first. */
  leaveFor(open: () => void): unknown;
}

/** Reaches support about the order of a message. */
export function OrderSupportBlock({ orderNo, leaveFor }: Props) {
  // A hook can't be called in a press handler, so the function that opens the chat is fetched
  // while rendering and kept for later.
  const openChat = useOrderSupportChat();
  return (
    <View className="flex-row items-center gap-3 border-y border-border py-3">
      <View className="flex-1">
        <TextProximaSoft code="zorvik_support" fontSize="big" className="font-bold" />
        <TextProximaSoft code="don_hesitate_to_contact_us" className="text-muted-foreground" />
      </View>
      <IconButton
        set="Ionicons"
        icon="call-outline"
        label="call_for_support"
        look="round"
        iconClassName="text-brand"
        onPress={() => leaveFor(() => openAbove("ContactUsScreen"))}
      />
      <IconButton
        set="Ionicons"
        icon="chatbubble-ellipses-outline"
        label="contact_support"
        look="round"
        iconClassName="text-brand"
        onPress={() => leaveFor(() => openChat({ order_no: orderNo }))}
      />
    </View>
  );
}
