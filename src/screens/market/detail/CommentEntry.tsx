/*
 * Draws one comment or reply: the picture, a bubble with name and text, and below it the date.
 * Ownership decides what can be done: the writer gets the menu, by a long press or the dots, and
 * anyone else gets the reply button. The entry keeps no state of its own. An edit lives in the
 * shared comments object under the entry's id, so the menu in the parent can start it and the
 * field here can change, save or cancel it.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextArea } from "@/components/fields/TextArea";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

import { PersonPicture } from "../cards/PersonPicture";
import type { MarketReply } from "../parts/MarketPost";
import type { AdCommentsState } from "./useAdComments";

interface Props {
  entry: MarketReply;
  /**
   * Its busy flag belongs to the whole block and not to one entry, so while it is set the ok
   * button of each open edit is disabled.
   */
  comments: AdCommentsState;
  /** Whom a reply answers, before its text. */
  mention?: ReactElement | null;
  /**
   * Turns the border red. An unmarked bubble has a transparent border of the same width, so
   * marking it does not shift the layout.
   */
  isMarked?: boolean;
  /** What its writer can do with it. */
  onMenu(entry: MarketReply): void;
  /**
   * Takes no argument, since the parent has already bound the thread and the entry that the reply
   * belongs to.
   */
  onReply(): void;
}

/** A comment or a reply, and in its place the new text while its writer changes it. */
export function CommentEntry({ entry, comments, mention, isMarked, onMenu, onReply }: Props) {
  // For others the bubble is disabled, which turns off the long press. It has full active opacity
  // because a short tap does nothing and should not look like a press.
  const { id, commenter, commenter_iamge, comment, date, is_owner } = entry;
  // Undefined means that the entry is not being edited, while an empty string is an edit whose
  // field has been emptied. Hence the comparison with undefined further down: after the last
  // letter is deleted the field stays open and only ok is disabled. Cancel calls setEdit without a
  // text, which leads back to undefined.
  const edit = comments.editOf(id);
  return (
    <View className="flex-row gap-2">
      <PersonPicture image={commenter_iamge} size={30} />
      <View className="min-w-0 flex-1">
        <TouchableOpacity
          disabled={!is_owner}
          activeOpacity={1}
          onLongPress={() => onMenu(entry)}
          className={cn(
            "rounded-xl border border-transparent bg-muted px-3 py-2",
            isMarked && "border-destructive",
          )}
        >
          <View className="flex-row items-start">
            <TextProximaSoft className="flex-1 font-bold">{commenter}</TextProximaSoft>
            {!!is_owner && (
              <IconButton
                set="Ionicons"
                icon="ellipsis-horizontal"
                label="edit"
                size={18}
                className="-my-2.5 -mr-3"
                onPress={() => onMenu(entry)}
              />
            )}
          </View>
          {edit === undefined ? (
            <TextProximaSoft>
              {mention}
              {comment}
            </TextProximaSoft>
          ) : (
            <View className="gap-1">
              <TextArea
                autoFocus
                value={edit}
                onChangeText={(text) => comments.setEdit(id, text)}
                placeholder="Comment"
                lines={2}
              />
              <View className="flex-row gap-5">
                <TouchableOpacity
                  role="button"
                  disabled={!edit || comments.isBusy}
                  className="min-h-11 justify-center"
                  onPress={() => comments.saveEdit(id)}
                >
                  <TextProximaSoft
                    className={cn("font-bold text-info", !edit && "opacity-50")}
                    code="ok"
                  />
                </TouchableOpacity>
                <TouchableOpacity
                  role="button"
                  className="min-h-11 justify-center"
                  onPress={() => comments.setEdit(id)}
                >
                  <TextProximaSoft className="text-destructive" code="cancel" />
                </TouchableOpacity>
              </View>
            </View>
          )}
        </TouchableOpacity>
        <View className="min-h-7 flex-row items-center px-1">
          <TextProximaSoft fontSize={12} className="flex-1 text-muted-foreground">
            {date}
          </TextProximaSoft>
          {!is_owner && (
            <TouchableOpacity role="button" hitSlop={10} onPress={onReply}>
              <TextProximaSoft fontSize={12} className="font-bold" code="Reply" />
            </TouchableOpacity>
          )}
        </View>
      </View>
    </View>
  );
}
