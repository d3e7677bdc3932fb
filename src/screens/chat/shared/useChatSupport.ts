import { useMainStackNavigation } from "@/core/navigation";

interface Conversation {
  attributes?: object;
  tags?: string[];
}

/** Opens the chat with support. */
export function useChatSupport() {
  const { mainStackNavigation } = useMainStackNavigation();
  return {
    open: ({ attributes, tags }: Conversation = {}) =>
      mainStackNavigation.navigate("ChatSupportScreen", { attributes, tags }),
  };
}
