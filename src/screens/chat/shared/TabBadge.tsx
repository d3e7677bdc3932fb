/*
 * Draws a dot from the unread count in the store, and fetches that count once after mounting if
 * the store has none yet.
 */
import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";

import { BaseTheme } from "@/components/theme/BaseTheme";
import { dispatch, useTypedSelector } from "@/core/store";
import { setUnreadCount } from "@/core/store/inbox";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";

import { InboxApi } from "./InboxApi";

/** A dot at the corner of the inbox's tab while there is something to read. */
export function TabBadge({ focused }: { focused: boolean }) {
  // Undefined means not counted yet, 0 means nothing to read; neither shows a dot.
  const unread = useTypedSelector(({ inbox }) => inbox.unread);

  const count = useEffectEvent(async () => {
    // The inbox itself is about to tell.
    if (unread !== undefined || focused) return;
    // Noted before the request, because another person may be signed in by the time it answers;
    // the counts are then dropped.
    const userId = currentUserId();
    const { inbox, personal, promotion } = await InboxApi.getUnread();
    if (userId !== undefined && isStillHere(userId))
      dispatch(
        setUnreadCount({
          unread: inbox,
          personal_unread: personal,
          promotion_unread: promotion,
        }),
      );
  });
  // Runs once for each mount. A failed request leaves the count undefined.
  useEffect(() => void count().catch(() => {}), []);

  return unread && unread > 0 ? (
    <View
      className="absolute -top-0.5 -right-0.5 size-2 rounded-full"
      style={{ backgroundColor: BaseTheme.colors.info }}
    />
  ) : null;
}
