/*
 * Joins what the service has stored of a chat with what the person has just sent, and gives the
 * screen one list and the handlers of its footer. A text, picture or voice note goes through
 * `send`, which shows it at once and calls its `deliver` function. Once that settles, the newest
 * messages are fetched, and the stored copy takes the place of the pending one by its `tmp_id`.
 */
import { useRef, useState } from "react";

import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { dispatch } from "@/core/store";
import { resetChatFromNotification } from "@/core/store/application";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { delay } from "@/core/utils/CoreUtils";
import { createQueue } from "@/core/utils/createQueue";
import type { Picture } from "@/platform/photos";
import { urlToBlob } from "@/platform/urlToBlob";

import { DriverChatApi } from "../shared/DriverChatApi";
import type { TripChatParams } from "../shared/params";
import { useConversation } from "./useConversation";
import { useMessageEvents } from "./useMessageEvents";
import { usePendingMessages } from "./usePendingMessages";
import { useVoiceNote } from "./useVoiceNote";

/** How long the service needs to make a message of a file. */
const uploadTime = 4000;

/** For which a second press on "send" may come, in milliseconds. */
const doublePress = 600;

const nameOf = (address: string) => address.split("/").at(-1) ?? "";

/** The driver gets texts in the order in which they were written. */
const inTurn = createQueue();

export function useTripChatController({ channel, service }: TripChatParams) {
  const conversation = useConversation(channel);
  const { fetchNewMessage } = conversation;
  const { pending, send, retry } = usePendingMessages({
    channel,
    service,
    // Failures settle, too, so a message that arrived although its answer was lost is still found
    // in the history.
    onSettled: () => void fetchNewMessage(),
  });
  const voice = useVoiceNote();
  const [text, setText] = useState("");
  const sentAt = useRef(0);

  useOnFocus(() => {
    // It would open the chat again.
    dispatch(resetChatFromNotification());
    void fetchNewMessage();
  });
  useAppStateChange({ onResumeFromBackground: () => void fetchNewMessage() });
  useMessageEvents(channel, () => void fetchNewMessage());

  function handleSendText() {
    const message = text.trim();
    if (!message) return;
    setText("");
    sentAt.current = Date.now();
    send({ type: "text", message }, (extra) => {
      // Read before the wait in the queue and compared after it. A retry calls this function
      // again, and so reads the id anew.
      const userId = currentUserId();
      // Nothing goes out in the name of somebody who has signed in meanwhile.
      return inTurn(
        async () => isStillHere(userId) && DriverChatApi.send(channel, { message, extra, service }),
      );
    });
  }

  function handleUploadFile({ uri, fileName, width, height }: Picture) {
    send({ type: "image/", path: uri, width, height }, async (extra) => {
      const file = await urlToBlob(uri);
      await DriverChatApi.sendFile(channel, file, {
        filename: fileName || nameOf(uri),
        content_type: uri.endsWith(".png") ? "image/png" : file.type || "image/jpeg",
        width: 10,
        height: 10,
        extra,
        service,
      });
      // The message stays "sending" for these 4 seconds after the upload, so the fetch that
      // follows its settling doesn't come before the service has made the message.
      await delay(uploadTime);
    });
  }

  async function onSendAudioHandler() {
    sentAt.current = Date.now();
    // `stop` gives nothing when it fails or when another press is still at work, and then no
    // message is made.
    const { uri, duration } = (await voice.stop()) ?? {};
    if (!uri) return;
    send({ type: "text", message: "<<voice>>" }, async (extra) => {
      await DriverChatApi.sendFile(channel, await urlToBlob(uri), {
        filename: `${Date.now()}-${nameOf(uri)}`,
        content_type: "audio/x-m4a",
        duration,
        extra,
      });
      await delay(uploadTime);
    });
  }

  // It may come back as text.
  const stored = new Set(conversation.messages.map(({ extra }) => String(extra?.tmp_id)));
  // A stored message without a `tmp_id` adds "undefined" to the set, which no pending message
  // matches, as each of those has a number.
  const unstored = pending.filter(({ extra }) => !stored.has(String(extra.tmp_id)));

  return {
    conversation,
    /** Newest first. */
    messages: [...unstored.toReversed(), ...conversation.messages],
    lastSent: pending.at(-1)?.extra.tmp_id,
    retry,
    footer: {
      chatValue: text,
      onChatValueChange: setText,
      isRecording: voice.isRecording,
      recordDuration: voice.recordDuration,
      // With a text sent at 10,000 ms, a press at 10,600 is ignored and one at 10,601 records.
      // `sentAt` starts at 0, so the first press of all passes.
      onRecordPress() {
        // The microphone has taken the place of "send", and wasn't meant.
        if (Date.now() - sentAt.current > doublePress) void voice.start();
      },
      onSendPress: () => void onSendAudioHandler(),
      // Stops in the same way as sending does, but the recording it gives is dropped.
      onRemoveVoice: () => void voice.stop(),
      onSendTextPress: handleSendText,
      onUploadFile: handleUploadFile,
    },
  };
}
