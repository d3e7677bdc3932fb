/*
 * Connects the shared invitation to a screen: links are followed as they come, findCode returns
 * the code, and closing forgets both.
 */
import { useState } from "react";

import { useDeeplinkHandler } from "@/core/deeplinks/useDeeplinkHandler";
import { useOnClose } from "@/core/hooks/useOnClose";

import { invitation } from "../parts/invitation";

/** Follows the links of friends who invite, while nobody is signed in. */
export function useInvitation() {
  // A count and not a flag, because a link can arrive while findCode still waits: busy ends when
  // both are done.
  const [waits, setWaits] = useState(0);

  async function during<Value>(search: Promise<Value>) {
    setWaits((count) => count + 1);
    const found = await search;
    setWaits((count) => count - 1);
    return found;
  }

  useOnClose(invitation.forget);
  useDeeplinkHandler(true, (promotionId) => during(invitation.follow(promotionId)));

  return { busy: waits > 0, findCode: () => during(invitation.find()) };
}
