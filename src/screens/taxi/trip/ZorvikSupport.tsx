/*
 * Shows a support row with a call and a chat button. Calling opens a modal whose visibility is
 * kept here, while chatting passes the ride's details along when the conversation is opened.
 */
import { useState } from "react";
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import AppConfig from "@/core/AppConfig";
import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { useChatSupport } from "@/screens/chat/shared/useChatSupport";
import { SupportButtons } from "@/screens/orders/shared/SupportButtons";

import type { TaxiTrip } from "../shared/TaxiTrip";

/** Reaches support, who then knows which ride it is about. */
export function ZorvikSupport({ trip: { trip_id = "", request_id = "" } }: { trip: TaxiTrip }) {
  const [isCalling, setIsCalling] = useState(false);
  const { open } = useChatSupport();
  // The order and the tag use `trip_id`, but the link is built from `request_id`. With 12 and 34
  // the order reads "12 - taxi", the tag "taxi: #12", and the link is made for 34.
  const chat = () =>
    open({
      attributes: {
        Order: `${trip_id} - taxi`,
        Link: AppConfig.Chatwood.getAdminExpressDetailUrl(request_id),
      },
      tags: [`taxi: #${trip_id}`],
    });
  return (
    <View className="flex-row items-center">
      <View className="min-w-0 flex-1">
        <TextProximaSoft code="zorvik_support" fontSize={16} className="font-bold" />
        <TextProximaSoft
          code="don_hesitate_to_contact_us"
          fontSize={12}
          className="text-muted-foreground"
        />
      </View>
      <SupportButtons onCall={() => setIsCalling(true)} onChat={chat} />
      <CallSupportModal visible={isCalling} onRequestClose={() => setIsCalling(false)} />
    </View>
  );
}
