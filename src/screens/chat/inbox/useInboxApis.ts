import { type InfiniteData, useMutation, useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";

import { showFailure } from "@/components/overlays/feedback";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { AppStore, dispatch } from "@/core/store";
import { setUnreadCount } from "@/core/store/inbox";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { type Id, sameId } from "@/core/utils/sameId";

import {
  getInboxList,
  InboxApi,
  type InboxItem,
  type InboxPage,
  type InboxType,
} from "../shared/InboxApi";

const keyOf = (type: InboxType) => ["inbox", type];

/** The first page also tells how much there is to read. */
async function getFirstPage(type: InboxType, signal: AbortSignal) {
  const userId = currentUserId();
  const page = await getInboxList(type, signal);
  if (!signal.aborted && userId !== undefined && isStillHere(userId))
    dispatch(setUnreadCount(page));
  return page;
}

const less = (count = 0) => Math.max(0, count - 1);

/** The inbox's messages of one type, and what can be done with them. */
export function useInboxApis(type: InboxType) {
  const client = useQueryClient();
  const marking = useRef(new Set<Id>());
  const list = usePagedQuery({
    queryKey: keyOf(type),
    fetchPage: ({ link }, signal) =>
      link ? InboxApi.getListByLink(link, type, signal) : getFirstPage(type, signal),
    idOf: ({ id }) => id,
  });

  /** The list keeps what has become of the message, until the server's own comes. */
  const change = (id: Id, toItems: (item: InboxItem) => InboxItem[]) =>
    client.setQueriesData<InfiniteData<InboxPage>>(
      { queryKey: keyOf(type) },
      (loaded) =>
        loaded && {
          ...loaded,
          pages: loaded.pages.map((page) => ({
            ...page,
            data: page.data.flatMap((item) => (sameId(item.id, id) ? toItems(item) : item)),
          })),
        },
    );

  const { mutate: remove, isPending: deleting } = useMutation({
    mutationFn: async (id: Id) => {
      await InboxApi.deleteItem(id);
      // An answer that is on its way may still have it.
      await client.cancelQueries({ queryKey: keyOf(type) });
      change(id, () => []);
    },
    onError: showFailure,
  });

  return {
    list,
    deleting,

    /** Runs in the background; after a failure the message stays unread. */
    async markAsRead({ id, read }: InboxItem) {
      if (read || id === undefined || marking.current.has(id)) return;
      const userId = currentUserId();
      marking.current.add(id);
      try {
        await InboxApi.markAsRead({ inbox_id: id });
      } catch {
        return;
      } finally {
        marking.current.delete(id);
      }
      if (!isStillHere(userId)) return;
      change(id, (item) => [{ ...item, read: true }]);
      const { unread, personal_unread, promotion_unread } = AppStore.getState().inbox;
      dispatch(
        setUnreadCount({
          unread: less(unread),
          personal_unread: type === "personal" ? less(personal_unread) : (personal_unread ?? 0),
          promotion_unread: type === "promotion" ? less(promotion_unread) : (promotion_unread ?? 0),
        }),
      );
    },

    deleteInbox({ id }: InboxItem) {
      if (id !== undefined && !deleting) remove(id);
    },
  };
}
