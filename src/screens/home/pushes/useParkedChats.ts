import { useEffect, useEffectEvent } from "react";

import { useMainStackNavigation } from "@/core/navigation";
import { dispatch, useTypedSelector } from "@/core/store";
import { type PushData, setNavigateToChatSupporScreen } from "@/core/store/application";
import { JSONParse } from "@/core/utils/CoreUtils";

const textOf = (value: unknown) => (typeof value === "string" ? value : undefined);

/** Opens the chats that messages have asked for while no screen was there to do so. */
export function useParkedChats() {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { chatMessage, isNavigateToChatSupportScreen } = useTypedSelector(
    ({ application }) => application,
  );

  const openDriverChat = useEffectEvent(() => {
    const { channel, name, profile, subtitle, extra } = chatMessage ?? {};
    if (typeof channel !== "string") return;
    const driver = ((typeof extra === "string" ? JSONParse(extra) : extra) ?? {}) as PushData;
    navigation.navigate("TripChatScreen", {
      channel,
      name: textOf(name),
      profile: textOf(profile),
      subtitle: textOf(subtitle),
      service: textOf(driver.service),
    });
  });
  const parked = JSON.stringify(chatMessage);
  useEffect(() => openDriverChat(), [parked]);

  useEffect(() => {
    if (!isNavigateToChatSupportScreen) return;
    navigation.navigate("ChatSupportScreen");
    dispatch(setNavigateToChatSupporScreen(false));
  }, [isNavigateToChatSupportScreen, navigation]);
}
