/*
 * Draws one comment's replies behind a row that folds and unfolds them. Whether they show is kept
 * in the shared comments state, under the thread's id, while the highlighted reply is local to
 * this component. Each visible reply is matched with the one it answers, and a match adds a
 * pressable name in front of its text. Menu and reply presses go up to the parent with the reply
 * they concern.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { type Id, sameId } from "@/core/utils/sameId";

import type { MarketComment, MarketReply } from "../parts/MarketPost";
import { CommentEntry } from "./CommentEntry";
import type { AdCommentsState } from "./useAdComments";

interface Props {
  thread: MarketComment;
  /** A reply may name one under another comment. */
  all: MarketComment[];
  comments: AdCommentsState;
  onMenu(entry: MarketReply): void;
  onReply(to: MarketReply): void;
}

/** The replies under a comment, folded away at first. */
export function Replies({ thread, all, comments, onMenu, onReply }: Props) {
  const isExpanded = comments.isUnfolded(thread.id);
  // The id of the reply to highlight, set by pressing a name. While one is set, a press on any
  // name here clears it instead of moving it.
  const [marked, setMarked] = useState<Id>();
  const replies = thread.replies ?? [];
  // Searches the replies of all comments, because `reply_id` may point outside this thread.
  // Without a match it gives undefined, and no name is drawn.
  const answered = ({ reply_id }: MarketReply) =>
    all.flatMap((comment) => comment.replies ?? []).find(({ id }) => sameId(id, reply_id));
  return (
    <View className="gap-2 pl-9">
      <TouchableOpacity
        role="button"
        aria-expanded={isExpanded}
        className="min-h-9 flex-row items-center gap-1"
        onPress={() => {
          comments.toggleReplies(thread.id);
          // Clears the highlight on folding and unfolding alike, so a reopened thread starts
          // without one.
          setMarked(undefined);
        }}
      >
        <TextProximaSoft fontSize={12} className="text-muted-foreground">
          {isExpanded ? "" : `${replies.length} View more reply...`}
        </TextProximaSoft>
        <Icon
          set="Ionicons"
          name={isExpanded ? "chevron-up" : "chevron-down"}
          size={16}
          className={isExpanded ? "ml-auto text-muted-foreground" : "text-muted-foreground"}
        />
      </TouchableOpacity>
      {isExpanded &&
        replies.map((reply) => {
          const to = answered(reply);
          return (
            <CommentEntry
              key={reply.id}
              entry={reply}
              comments={comments}
              isMarked={sameId(reply.id, marked)}
              mention={
                to && (
                  <TextProximaSoft
                    fontSize={16}
                    className="font-bold"
                    onPress={() => setMarked(marked === undefined ? to.id : undefined)}
                  >
                    {`@${to.commenter} `}
                  </TextProximaSoft>
                )
              }
              onMenu={onMenu}
              onReply={() => onReply(reply)}
            />
          );
        })}
    </View>
  );
}
