/*
 * Watches two fields of the application state in the store and opens a chat when one of them asks
 * for it, also when it was set before the hook mounted. The driver's chat is followed by its
 * message, the support chat by a flag that is lowered again after use.
 */
import { useEffect, useEffectEvent } from "react";

import { openAbove } from "@/core/navigation";
import { fieldsOf, textOf } from "@/core/push/pushFields";
import { dispatch, useTypedSelector } from "@/core/store";
import { setNavigateToChatSupporScreen } from "@/core/store/application";

/** Opens the chats that messages have asked for while no screen was there to do so. */
export function useParkedChats() {
  const { chatMessage, isNavigateToChatSupportScreen } = useTypedSelector(
    ({ application }) => application,
  );

  const openDriverChat = useEffectEvent(() => {
    const { name, profile, subtitle, extra } = chatMessage ?? {};
    const channel = textOf(chatMessage?.channel);
    if (!channel) return;
    openAbove("TripChatScreen", {
      channel,
      name: textOf(name),
      profile: textOf(profile),
      subtitle: textOf(subtitle),
      service: textOf(fieldsOf(extra)?.service),
    });
  });
  // Compared as text, so an equal message in a new object doesn't open the chat again.
  const parked = JSON.stringify(chatMessage);
  useEffect(() => openDriverChat(), [parked]);

  useEffect(() => {
    if (!isNavigateToChatSupportScreen) return;
    openAbove("ChatSupportScreen");
    // Lowered so that the next request changes the value and runs this effect again.
    dispatch(setNavigateToChatSupporScreen(false));
  }, [isNavigateToChatSupportScreen]);
}
