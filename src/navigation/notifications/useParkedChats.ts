import { useEffect, useEffectEvent } from "react";

import { openAbove } from "@/core/navigation";
import { fieldsOf, textOf } from "@/core/push/pushFields";
import { AppStore, dispatch, useTypedSelector } from "@/core/store";
import { setNavigateToChatSupporScreen } from "@/core/store/application";
import { untilFree } from "@/core/user/engaged";

/** Opens the chats that messages have asked for while no screen was there to do so. */
export function useParkedChats() {
  const { chatMessage, isNavigateToChatSupportScreen } = useTypedSelector(
    ({ application }) => application,
  );

  const openDriverChat = useEffectEvent(async () => {
    if (!chatMessage) return;
    // A parked message needn't have been tapped: the chat opens by itself then.
    await untilFree();
    const message = AppStore.getState().application.chatMessage;
    const { name, profile, subtitle, extra } = message ?? {};
    const channel = textOf(message?.channel);
    if (!channel) return;
    openAbove("TripChatScreen", {
      channel,
      name: textOf(name),
      profile: textOf(profile),
      subtitle: textOf(subtitle),
      service: textOf(fieldsOf(extra)?.service),
    });
  });
  const parked = JSON.stringify(chatMessage);
  useEffect(() => void openDriverChat(), [parked]);

  useEffect(() => {
    if (!isNavigateToChatSupportScreen) return;
    openAbove("ChatSupportScreen");
    dispatch(setNavigateToChatSupporScreen(false));
  }, [isNavigateToChatSupportScreen]);
}
