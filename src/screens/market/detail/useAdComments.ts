import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";

import { showFailure } from "@/components/overlays/feedback";
import { isLost } from "@/core/api/refusals";
import { useSubmit } from "@/core/hooks/useSubmit";
import { type Id, sameId } from "@/core/utils/sameId";

import { marketKeys } from "../parts/keys";
import { MarketApi } from "../parts/MarketApi";
import type { MarketReply } from "../parts/MarketPost";

interface Target {
  /** The comment under which the reply will stand. */
  thread: Id;
  to: MarketReply;
}

const commentsQuery = (adId: Id) =>
  queryOptions({
    queryKey: marketKeys.comments(adId),
    queryFn: ({ signal }) => MarketApi.getCommentList(adId, signal),
  });

/** An ad's comments, and what the person is writing there. */
export function useAdComments(adId: Id) {
  const cache = useQueryClient();
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState("");
  const [target, setTarget] = useState<Target>();
  /** The new texts of those that are being changed, by their ids. */
  const [edits, setEdits] = useState<ReadonlyMap<string, string>>(new Map());
  /** The comments whose replies show. */
  const [unfolded, setUnfolded] = useState<readonly string[]>([]);
  const { submit, isBusy } = useSubmit();

  const endReply = () => {
    setTarget(undefined);
    setText("");
  };
  // A reply belongs to the ad for which it was begun; a new comment may go to the next one.
  const [shownAd, setShownAd] = useState(adId);
  if (!sameId(adId, shownAd)) {
    setShownAd(adId);
    setEdits(new Map());
    if (target) endReply();
  }

  const list = useQuery({ ...commentsQuery(adId), enabled: isOpen });

  const setEdit = (id: Id, edit?: string) =>
    setEdits((current) => {
      const next = new Map(current);
      if (edit === undefined) next.delete(String(id));
      else next.set(String(id), edit);
      return next;
    });

  const askAgain = () => {
    // The ad itself knows how many there are.
    void cache.invalidateQueries({ queryKey: marketKeys.detail(adId) });
    return cache.invalidateQueries({ queryKey: marketKeys.comments(adId) });
  };
  /** One at a time, and what was typed stays until it has arrived. True once the list shows it. */
  const change = async (send: () => Promise<unknown>, onSent?: () => void) => {
    const isDone = await submit(async () => {
      try {
        await send();
        onSent?.();
        return true;
      } catch (failure) {
        showFailure(failure);
        // It may have arrived, which people must see before they send it again.
        if (isLost(failure)) {
          setIsOpen(true);
          void askAgain();
        }
        return false;
      }
    });
    if (!isDone) return false;
    await askAgain();
    return true;
  };
  /** Takes what was sent out of the field, and leaves what was typed after it. */
  const clear = (sent: string) =>
    setText((current) => (current.startsWith(sent) ? current.slice(sent.length) : current));

  const isUnfolded = (thread: Id) => unfolded.includes(String(thread));
  const fold = (thread: Id) => setUnfolded(unfolded.filter((id) => id !== String(thread)));
  const unfold = (thread: Id) => setUnfolded([...unfolded, String(thread)]);

  return {
    list,
    isOpen,
    toggle: () => setIsOpen(!isOpen),
    text,
    setText,
    target,
    replyTo: (thread: Id, to: MarketReply) => setTarget({ thread, to }),
    endReply,
    isUnfolded,
    toggleReplies: (thread: Id) => (isUnfolded(thread) ? fold(thread) : unfold(thread)),
    isBusy,

    send() {
      if (!text) return;
      if (target)
        void change(
          () => MarketApi.replyComment(target.thread, { message: text, reply_id: target.to.id }),
          () => {
            unfold(target.thread);
            setTarget((current) => (current === target ? undefined : current));
            clear(text);
          },
        );
      else
        void change(
          () => MarketApi.commentStore(adId, text),
          () => {
            clear(text);
            setIsOpen(true);
          },
        );
    },

    editOf: (id: Id) => edits.get(String(id)),
    setEdit,
    async saveEdit(id: Id) {
      const edit = edits.get(String(id));
      // Closed any sooner, the old text would show once more.
      if (edit && (await change(() => MarketApi.updateComment(id, edit)))) setEdit(id);
    },
    remove: (id: Id) => void change(() => MarketApi.deleteComment(id)),
  };
}

export type AdCommentsState = ReturnType<typeof useAdComments>;
