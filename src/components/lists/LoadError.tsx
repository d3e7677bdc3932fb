/*
 * Turns a failed load into a message with a retry button, in one of two layouts. Both share the
 * same text, taken from the error where `firstMessage` finds one and otherwise from a translated
 * general sentence. It keeps no state: a press goes straight to `onRetry`, and the message stays
 * until the caller stops rendering it.
 */
import { View } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { Button } from "../buttons/Button";
import { Icon } from "../pictures/Icon";
import { TextProximaSoft } from "../text/TextProximaSoft";

interface Props {
  error: unknown;
  onRetry(): void;
  /** One line, where the rest of the list or page is there. */
  isInline?: boolean;
}

/** Says what could not be loaded, and offers to try again. */
export function LoadError({ error, onRetry, isInline = false }: Props) {
  const translate = useTranslate();
  // `??` falls back on null and undefined only, so an empty string would be shown as it is.
  const message = firstMessage(error) ?? translate("msg_estimate_unknown_error");
  if (isInline)
    return (
      <View className="flex-row items-center gap-3 px-4 py-2">
        <TextProximaSoft role="alert" className="flex-1 text-muted-foreground">
          {message}
        </TextProximaSoft>
        <Button title="retry" size={44} tone="secondary" onPress={onRetry} />
      </View>
    );
  return (
    <View className="grow items-center justify-center gap-5 px-8 py-12">
      <Icon
        set="Ionicons"
        name="cloud-offline-outline"
        size={56}
        className="text-muted-foreground"
      />
      <TextProximaSoft role="alert" fontSize={16} textAlign="center">
        {message}
      </TextProximaSoft>
      <Button title="retry" tone="secondary" className="min-w-36" onPress={onRetry} />
    </View>
  );
}
