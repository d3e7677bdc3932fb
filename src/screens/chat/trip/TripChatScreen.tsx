/*
 * Puts the chat together from header, messages, saved texts and footer. `useTripChatController`
 * supplies the messages, the retry and the footer's values and actions, and this component adds
 * two states: which voice note plays, and whether the saved texts are open. Each row is built
 * here, because it needs the user, the driver's picture and the playing note. The footer's actions
 * are partly wrapped, so that recording also ends playback and closes the saved texts.
 */
import { useIsFocused } from "@react-navigation/native";
import { useState } from "react";
import { Pressable, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { type Id, sameId } from "@/core/utils/sameId";

import { CannedMessages } from "../canned/CannedMessages";
import type { TripChatMessage } from "../shared/DriverChatApi";
import { AudioLineAnimated } from "./AudioLineAnimated";
import { ChatFooter } from "./ChatFooter";
import { ChatHeader } from "./ChatHeader";
import { ChatMessageItem } from "./ChatMessageItem";
import { MessageList } from "./MessageList";
import type { PendingMessage } from "./outbox";
import { useTripChatController } from "./useTripChatController";

/** The chat with the driver of an order or a trip. Another driver's opens above it. */
export default function TripChatScreen({ route: { params } }: ScreenProps<"TripChatScreen">) {
  const user = useUserInfo();
  const translate = useTranslate();
  const { conversation, messages, lastSent, retry, footer } = useTripChatController(params);
  // One id for the whole list, so starting a note ends the one before it.
  const [playing, setPlaying] = useState<Id>();
  const [isChoosing, setIsChoosing] = useState(false);
  // Whoever takes a call or opens a video hears nothing else.
  const isFocused = useIsFocused();
  // Set while rendering, so React renders again before the rows do. The check for undefined keeps
  // this from going round forever.
  if (!isFocused && playing !== undefined) setPlaying(undefined);

  function renderMessage(item: TripChatMessage) {
    const isMe = sameId(item.created_by, user?.id);
    // Comes first because `ChatMessageItem` has no bubble for audio. `onStop` clears the id only
    // if it is still this note's: a late stop must not end another note that has started since.
    if (item.type?.includes("audio"))
      return (
        <AudioLineAnimated
          item={item}
          isMe={isMe}
          playing={sameId(item.id, playing)}
          onPlay={() => setPlaying(item.id)}
          onStop={() => setPlaying((current) => (sameId(current, item.id) ? undefined : current))}
        />
      );
    return (
      <ChatMessageItem
        left={!isMe}
        profile={isMe ? user?.image : params.profile}
        message={item}
        detectTranslation={!isMe}
      />
    );
  }

  // Messages without a `state` never offer a retry. The `in` check also narrows the type, so that
  // `retry` gets a pending message.
  const renderChatItem = ({ item }: { item: TripChatMessage | PendingMessage }) => (
    <View>
      {renderMessage(item)}
      {"state" in item && item.state === "failed" && (
        <TouchableOpacity
          role="button"
          className="min-h-11 justify-center self-end pr-16"
          onPress={() => void retry(item)}
        >
          <TextProximaSoft fontSize="small" className="font-bold text-destructive">
            {`${translate("message_not_sent")} · ${translate("retry")}`}
          </TextProximaSoft>
        </TouchableOpacity>
      )}
    </View>
  );

  // The saved texts cover the list but not the footer, whose button can therefore close them
  // again. The props after `{...footer}` have to stay behind it, or its own `onRecordPress` would
  // win.
  return (
    <View className="flex-1 bg-background">
      <ChatHeader {...params} />
      <View className="flex-1">
        <MessageList
          conversation={conversation}
          messages={messages}
          lastSent={lastSent}
          renderItem={renderChatItem}
        />
        {isChoosing && (
          <View className="absolute inset-0 bg-black/30">
            <Pressable
              role="button"
              aria-label={translate("close")}
              className="flex-1"
              onPress={() => setIsChoosing(false)}
            />
            <CannedMessages
              service={params.service}
              onToggle={setIsChoosing}
              onSelect={(text) => {
                // Takes the place of whatever the field held, and leaves the sending to the
                // person.
                footer.onChatValueChange(text);
                setIsChoosing(false);
              }}
            />
          </View>
        )}
      </View>
      <ChatFooter
        {...footer}
        onRecordPress={() => {
          // A note that went on playing would sound into the recording.
          setPlaying(undefined);
          setIsChoosing(false);
          footer.onRecordPress();
        }}
        openCannedMessagePress={() => setIsChoosing(!isChoosing)}
      />
    </View>
  );
}
