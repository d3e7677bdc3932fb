/*
 * Offers ways to talk to the driver and to support while a delivery is shown. The driver's part
 * depends on a displayable phone number, and support is there either way. Calls to the driver go
 * through the dialler or the app; support is reached by a modal or by a chat that is told which
 * delivery it is about.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import AppConfig from "@/core/AppConfig";
import { useUserInfo } from "@/core/user/useUserInfo";
import { dial } from "@/core/utils/dial";
import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { callDriver } from "@/screens/chat/shared/openCall";
import { useChatSupport } from "@/screens/chat/shared/useChatSupport";
import { SupportButtons } from "@/screens/orders/shared/SupportButtons";

import type { ExpressTrip } from "../shared/ExpressTrip";

/** Reaches the driver, and support. */
export function ExpressContacts({ trip }: { trip: ExpressTrip }) {
  const user = useUserInfo();
  const { open } = useChatSupport();
  const [isCalling, setIsCalling] = useState(false);
  const { driver, ride_no, request_id } = trip;

  // Its button is drawn only when the driver has a number to show, so the driver is present here.
  // The channel puts the user first: user 5 and driver 9 give "5_9".
  const callThroughApp = () =>
    callDriver(
      { ...driver, name: driver?.fullname },
      {
        order_no: trip.trip_id ?? undefined,
        callerName: user?.fullname ?? undefined,
        socket_channel: `${user?.id}_${driver?.id}`,
      },
    );

  // Ride number 42 gives "42 - express" and the tag "express: #42". A missing number leaves its
  // place empty, but the link still identifies the delivery, being built from the request id.
  const chatWithSupport = () =>
    open({
      attributes: {
        Order: `${ride_no ?? ""} - express`,
        Link: AppConfig.Chatwood.getAdminExpressDetailUrl(request_id),
      },
      tags: [`express: #${ride_no ?? ""}`],
    });

  // Without a number the driver's name is hidden too, and the support label moves to the left,
  // where the name would be.
  return (
    <View className="flex-row items-center justify-between gap-3 bg-accent px-4 py-2">
      {driver?.phone_display ? (
        <View className="min-w-0 flex-1 gap-1">
          <TextProximaSoft numberOfLines={1} className="font-bold">
            {driver.fullname}
          </TextProximaSoft>
          <View className="flex-row gap-2">
            <Button
              title="call"
              icon="call"
              tone="secondary"
              size={36}
              onPress={() => void dial(driver.phone_display)}
            />
            <Button
              title="free"
              icon="call-outline"
              tone="secondary"
              size={36}
              onPress={callThroughApp}
            />
          </View>
        </View>
      ) : (
        <TextProximaSoft code="contact_support" />
      )}
      <View className="items-end">
        {!!driver?.phone_display && <TextProximaSoft code="contact_support" fontSize="small" />}
        <SupportButtons onCall={() => setIsCalling(true)} onChat={chatWithSupport} />
      </View>
      <CallSupportModal visible={isCalling} onRequestClose={() => setIsCalling(false)} />
    </View>
  );
}
