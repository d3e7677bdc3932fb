/*
 * Draws the feedback form without keeping any state of its own. The texts, the picture and the
 * sending all live in the `form` object from `useFeedbackForm`, which the parent creates. Typing
 * goes back through `change` as a partial update, and sending reports through the callback that
 * the parent gave the hook. A parent can therefore wrap a part of `form`, as `FeedbackModal` does
 * with `send`.
 */
import type { PropsWithChildren } from "react";
import { Keyboard, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Input } from "@/components/fields/Input";
import { TextArea } from "@/components/fields/TextArea";
import { Image } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { useFeedbackForm } from "./useFeedbackForm";

type Props = PropsWithChildren<{
  /**
   * Derived from the hook, so a change to what it returns is checked here by the compiler.
   */
  form: ReturnType<typeof useFeedbackForm>;
  /**
   * True unless given. False leaves out the heading for a place that already has one.
   */
  showTitle?: boolean;
}>;

/** What a person writes to the platform. Children stand above the fields. */
export function FeedbackFields({ form, showTitle = true, children }: Props) {
  const translate = useTranslate();
  // `canSend` needs both a title and a description, the two fields marked with an asterisk. The
  // picture is optional.
  const { values, change, attachPicture, canSend, isSending, send } = form;
  // The fields and the picture button are locked during sending. The button that removes the
  // picture isn't, but `change` ignores calls in that time, so the picture stays. Removing sets
  // `image` to "", which also hides the preview.
  return (
    <View className="gap-4">
      {showTitle && (
        <TextProximaSoft role="heading" code="give_feedback" fontSize={18} className="font-bold" />
      )}
      <TextProximaSoft
        code="your_feedback_would_mean_a_lot_to_us"
        fontSize="small"
        className="text-muted-foreground"
      />
      {children}
      <Input
        value={values.title}
        onChangeText={(title) => change({ title })}
        placeholder={`${translate("Title")} *`}
        editable={!isSending}
        wrapperStyle={{ margin: 0 }}
      />
      <TextArea
        value={values.description}
        onChangeText={(description) => change({ description })}
        placeholder={`${translate("what_can_we_improve")} *`}
        lines={5}
        editable={!isSending}
      />
      <TouchableOpacity
        role="button"
        className="min-h-11 flex-row items-center gap-2 self-end"
        disabled={isSending}
        onPress={() => void attachPicture()}
      >
        <Icon set="Ionicons" name="camera-outline" size={20} className="text-brand" />
        <TextProximaSoft code="attach_picture" className="text-brand" />
      </TouchableOpacity>
      {!!values.image && (
        <View>
          <Image
            source={{ uri: values.image }}
            contentFit="contain"
            style={{ width: "100%", height: 240 }}
          />
          <IconButton
            set="Ionicons"
            icon="close"
            label="delete"
            look="overlay"
            className="absolute top-2 right-2"
            onPress={() => change({ image: "" })}
          />
        </View>
      )}
      <Button
        title="send_feedback"
        tone="brand"
        disabled={!canSend}
        loading={isSending}
        onPress={() => {
          // Closes the keyboard first, so that it doesn't cover what follows.
          Keyboard.dismiss();
          // The promise can be dropped, as the outcome is told through `onResult`.
          void send();
        }}
      />
    </View>
  );
}
