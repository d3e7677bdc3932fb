/*
 * Shows the comment block of an ad: a heading that opens the list, the threads with their replies,
 * one field for writing and one sheet for the menu. The text, the reply target, the edits and the
 * requests live in useAdComments, and its state object is passed down to the entries, so they all
 * work on the same data. Only the entry whose menu is open is kept here. Choosing a reply sets the
 * target and moves to the field, and send serves both the keyboard and the button.
 */
import { useRef, useState } from "react";
import { type TextInput, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { OptionSheet } from "@/components/choices/OptionSheet";
import { TextArea } from "@/components/fields/TextArea";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Id } from "@/core/utils/sameId";

import type { MarketReply } from "../parts/MarketPost";
import { CommentEntry } from "./CommentEntry";
import { Replies } from "./Replies";
import { useAdComments } from "./useAdComments";

/** What people ask about the ad. The list comes when it is opened; writing is always possible. */
export function AdComments({ adId, count }: { adId: Id; count?: number }) {
  // The count in the heading comes from the caller and not from this list, so it can be shown
  // before the list is opened; while it is undefined the heading has no number.
  const comments = useAdComments(adId);
  const { list, isOpen, toggle, text, setText, target, endReply, isBusy, send } = comments;
  // One sheet serves every comment and reply. The entry itself is held, not just its id, because
  // an edit starts from its text; undefined means the sheet is closed.
  const [menu, setMenu] = useState<MarketReply>();
  const field = useRef<TextInput>(null);
  /** The field may be far below the comment. */
  const replyTo = (thread: Id, to: MarketReply) => {
    // The thread is the id of the top comment even when a reply is being answered, while the
    // second argument is the entry answered. Answering reply 12 under comment 5 passes 5 and the
    // entry 12, whose commenter is then named above the field.
    comments.replyTo(thread, to);
    field.current?.focus();
  };
  return (
    <View className="gap-3 px-4">
      <View className="flex-row items-center">
        <TextProximaSoft role="heading" fontSize={17} className="flex-1 font-bold" code="Comment" />
        <TouchableOpacity
          role="button"
          aria-expanded={isOpen}
          className="min-h-11 flex-row items-center gap-1.5"
          onPress={toggle}
        >
          <TextProximaSoft className="text-muted-foreground">
            {count === undefined ? "Comments" : `${count} Comments`}
          </TextProximaSoft>
          <Icon
            set="Ionicons"
            name={isOpen ? "chevron-up" : "chevron-down"}
            size={18}
            className="text-muted-foreground"
          />
        </TouchableOpacity>
      </View>

      {isOpen && (
        <QueryView query={list}>
          {(entries) => (
            <View className="gap-3">
              {entries.map((comment) => (
                <View key={comment.id} className="gap-2">
                  <CommentEntry
                    entry={comment}
                    comments={comments}
                    onMenu={setMenu}
                    onReply={() => replyTo(comment.id, comment)}
                  />
                  {comment.replies && (
                    <Replies
                      thread={comment}
                      all={entries}
                      comments={comments}
                      onMenu={setMenu}
                      onReply={(to) => replyTo(comment.id, to)}
                    />
                  )}
                </View>
              ))}
            </View>
          )}
        </QueryView>
      )}

      <View className="gap-1.5">
        {target && (
          <View className="flex-row items-center">
            <TextProximaSoft className="flex-1">
              <TextProximaSoft code="Reply To" />{" "}
              <TextProximaSoft className="font-bold">{target.to.commenter}</TextProximaSoft>
            </TextProximaSoft>
            <TouchableOpacity role="button" className="min-h-11 justify-center" onPress={endReply}>
              <TextProximaSoft className="text-destructive" code="cancel" />
            </TouchableOpacity>
          </View>
        )}
        <View className="flex-row items-end gap-1">
          <TextArea
            inputRef={field}
            value={text}
            onChangeText={setText}
            placeholder="Write comment here..."
            lines={2}
            onSend={send}
            className="flex-1"
          />
          <IconButton
            set="Ionicons"
            icon="send"
            label="send"
            disabled={!text}
            isBusy={isBusy}
            iconClassName="text-brand"
            onPress={send}
          />
        </View>
      </View>

      <OptionSheet
        open={!!menu}
        title="Comment"
        options={[
          { value: "edit", label: "edit", icon: "create-outline" },
          { value: "delete", label: "delete", icon: "trash-outline" },
        ]}
        onSelect={(action) => {
          // Both actions need the entry, and the sheet stays mounted while none is chosen, so a
          // selection without one is ignored.
          if (!menu) return;
          // Edit works as a switch. If no edit is held for the entry, it begins with the present
          // comment, and a null comment becomes an empty string because undefined would mean no
          // edit. If one is held, passing undefined drops it and the entry shows its old text
          // again.
          if (action === "delete") comments.remove(menu.id);
          else
            comments.setEdit(
              menu.id,
              comments.editOf(menu.id) === undefined ? (menu.comment ?? "") : undefined,
            );
        }}
        onClose={() => setMenu(undefined)}
      />
    </View>
  );
}
