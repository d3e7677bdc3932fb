/*
 * Gives components an `open` function that takes optional attributes and tags for the
 * conversation.
 */
import { openAbove } from "@/core/navigation";

import type { SupportConversation } from "./params";

/** Opens the chat with support. */
export const useChatSupport = () => ({
  open: ({ attributes, tags }: SupportConversation = {}) =>
    openAbove("ChatSupportScreen", { attributes, tags }),
});
