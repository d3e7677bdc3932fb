/*
 * Offers three ways to reach a trip's driver, side by side in one row. The trip supplies
 * everything: the displayed phone number for dialling, the driver and calling channel for the free
 * call, and the tracking channel for the chat. A way that lacks what it needs is dimmed and can't
 * be pressed, except the free call, which stays enabled.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { FitText } from "@/components/text/FitText";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { openAbove } from "@/core/navigation";
import { dial } from "@/core/utils/dial";
import { callDriver } from "@/screens/chat/shared/openCall";

import type { TaxiTrip } from "../shared/TaxiTrip";

interface ButtonProps {
  icon: IconName<"MaterialCommunityIcons">;
  code: "call" | "free" | "chat";
  /** What listeners hear in place of the text. */
  name?: string;
  disabled?: boolean;
  onPress(): void;
}

const ContactButton = ({ icon, code, name, disabled = false, onPress }: ButtonProps) => (
  <TouchableOpacity
    role="button"
    aria-label={name}
    disabled={disabled}
    className={cn(
      "h-13 flex-1 flex-row items-center justify-center gap-1.5 rounded-xl bg-accent px-1",
      disabled && "opacity-40",
    )}
    onPress={onPress}
  >
    <Icon set="MaterialCommunityIcons" name={icon} size={20} className="text-brand" />
    <FitText code={code} fontSize={14} className="shrink" />
  </TouchableOpacity>
);

/** Reaches the driver by phone, by a free call and by chat. */
export function OnTripButtonsCall({ trip }: { trip: TaxiTrip }) {
  const translate = useTranslate();
  // The 0 stands in for a missing `request_id`, which the free call passes on as its `order_no`.
  const { driver, request_id = 0, tracking_channel, calling_channel } = trip;
  const name = driver?.fullname ?? "";
  // Without the fallback a missing number would become the text "undefined", which is truthy, and
  // the phone button would stay enabled.
  const phone = String(driver?.phone_display ?? "");

  // The chat's channel is made text with String, so the button has to be disabled while there is
  // no tracking channel; otherwise the chat would open on a channel called "undefined".
  return (
    <View className="flex-row gap-2 px-4 pb-3">
      <ContactButton icon="phone" code="call" disabled={!phone} onPress={() => void dial(phone)} />
      <ContactButton
        icon="phone-outgoing"
        code="free"
        onPress={() =>
          callDriver(
            { id: driver?.id, name, phone },
            {
              order_no: request_id,
              callerName: name,
              socket_channel: calling_channel ?? undefined,
            },
          )
        }
      />
      <ContactButton
        icon="chat"
        code="chat"
        name={translate("chat_with_driver")}
        disabled={!tracking_channel}
        onPress={() =>
          openAbove("TripChatScreen", {
            channel: String(tracking_channel),
            name,
            profile: driver?.image ?? undefined,
            service: "taxi",
          })
        }
      />
    </View>
  );
}
