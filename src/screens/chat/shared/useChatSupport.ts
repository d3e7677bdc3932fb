import { useMainStackNavigation } from "@/core/navigation";

import type { SupportConversation } from "./params";

/** Opens the chat with support. */
export function useChatSupport() {
  const { mainStackNavigation } = useMainStackNavigation();
  return {
    open: ({ attributes, tags }: SupportConversation = {}) =>
      mainStackNavigation.navigate("ChatSupportScreen", { attributes, tags }),
  };
}
