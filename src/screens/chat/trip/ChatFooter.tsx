/*
 * Draws the bar below the chat: picture buttons, the text field and a button to send or record, or
 * a delete button and the duration while a recording runs. The text and the recording state come
 * in as props and changes go out through callbacks, so the sole state kept here is whether the
 * field counts as focused. That state and `isRecording` choose what stands before the field, while
 * the text and `isRecording` choose the button at the end. A picture takes its own path through
 * `addPicture` to `onUploadFile`.
 */
import { useState } from "react";
import { TextInput, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { KeyboardSticky } from "@/components/layout/KeyboardSticky";
import { askPermission } from "@/components/overlays/askPermission";
import { showFailure } from "@/components/overlays/feedback";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { cameraPermission } from "@/platform/cameraPermission";
import { choosePicture, type Picture } from "@/platform/photos";

interface Props {
  chatValue: string;
  onChatValueChange(text: string): void;
  isRecording: boolean;
  /**
   * Shown as it stands, so it has to come in ready for reading.
   */
  recordDuration: string;
  onRecordPress(): void;
  /** Sends the voice note. */
  onSendPress(): void;
  onRemoveVoice(): void;
  onSendTextPress(): void;
  onUploadFile(picture: Picture): void;
  openCannedMessagePress(): void;
}

/** Where people write, speak, and choose pictures. */
export function ChatFooter({
  chatValue,
  onChatValueChange,
  isRecording,
  recordDuration,
  onRecordPress,
  onSendPress,
  onRemoveVoice,
  onSendTextPress,
  onUploadFile,
  openCannedMessagePress,
}: Props) {
  const translate = useTranslate();
  const [isFocused, setIsFocused] = useState(false);
  // Spaces alone count as no text: the microphone stays, and the return key does nothing.
  const hasText = !!chatValue.trim();

  // Failures of the permission or the picker end in `showFailure`, which is why the buttons can
  // drop the promise with `void`.
  async function addPicture(source: "library" | "camera") {
    try {
      const explanation = { text: "permiss_denied_camera_desc", action: "allow" };
      // The library skips this question. A refusal ends here quietly, before the camera opens.
      if (source === "camera" && !(await askPermission(cameraPermission, explanation))) return;
      const picture = await choosePicture(source);
      // Without a picture nothing is uploaded, and nothing is reported either.
      if (picture) onUploadFile(picture);
    } catch (error) {
      showFailure(error);
    }
  }

  // Recording goes before focus. A focused field folds both picture buttons into one arrow, which
  // leaves more room for the text; pressing it resets the state alone and doesn't call `blur` on
  // the field.
  const before = isRecording ? (
    <>
      <IconButton
        set="MaterialIcons"
        icon="delete"
        label="delete"
        iconClassName="text-destructive"
        size={25}
        onPress={onRemoveVoice}
      />
      <TextProximaSoft
        role="timer"
        fontSize="big"
        className="flex-1 text-muted-foreground tabular-nums"
      >
        {recordDuration}
      </TextProximaSoft>
    </>
  ) : isFocused ? (
    <IconButton
      set="MaterialIcons"
      icon="keyboard-arrow-right"
      label="photo"
      iconClassName="text-brand"
      size={25}
      onPress={() => setIsFocused(false)}
    />
  ) : (
    <>
      <IconButton
        set="Ionicons"
        icon="image-outline"
        label="select_photo"
        iconClassName="text-brand"
        size={25}
        onPress={() => void addPicture("library")}
      />
      <IconButton
        set="Ionicons"
        icon="camera-outline"
        label="take_photo"
        iconClassName="text-brand"
        size={25}
        onPress={() => void addPicture("camera")}
      />
    </>
  );

  // `submitBehavior` keeps the focus after the return key, so the next message can be written at
  // once. Recording takes the field away together with the button for saved messages.
  return (
    <KeyboardSticky className="border-t border-border bg-background">
      <View className="min-h-14 flex-row items-center px-1 pt-1">
        {before}
        {!isRecording && (
          <View className="min-h-11 flex-1 flex-row items-center rounded-3xl border border-border bg-card pl-4">
            <TextInput
              value={chatValue}
              onChangeText={onChatValueChange}
              onFocus={() => setIsFocused(true)}
              onBlur={() => setIsFocused(false)}
              placeholder={translate("type_your_message")}
              aria-label={translate("type_your_message")}
              maxLength={999}
              onSubmitEditing={hasText ? onSendTextPress : undefined}
              submitBehavior="submit"
              placeholderTextColorClassName="accent-muted-foreground"
              className="min-w-0 flex-1 py-2 text-foreground web:outline-none"
            />
            <IconButton
              set="Ionicons"
              icon="list-outline"
              label="your_saved_messages"
              iconClassName="text-brand"
              onPress={openCannedMessagePress}
            />
          </View>
        )}
        {hasText || isRecording ? (
          <IconButton
            set="Ionicons"
            icon="arrow-up-circle"
            label="send"
            size={38}
            iconClassName="text-brand"
            onPress={hasText ? onSendTextPress : onSendPress}
          />
        ) : (
          <IconButton
            set="Ionicons"
            icon="mic"
            label="voice_message"
            size={25}
            iconClassName="text-brand"
            onPress={onRecordPress}
          />
        )}
      </View>
    </KeyboardSticky>
  );
}
