/*
 * Draws round buttons for reaching support: chat is offered in every case, and a call button
 * stands before it only when `onCall` is given.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";

/**
 * Leaving out `onCall` removes its button altogether instead of disabling it.
 */
interface Props {
  /** Absent while support can't be called. */
  onCall?(): void;
  onChat(): void;
}

export const SupportButtons = ({ onCall, onChat }: Props) => (
  <View className="flex-row">
    {onCall && (
      <IconButton
        set="MaterialCommunityIcons"
        icon="phone-in-talk"
        label="call_support"
        look="round"
        onPress={onCall}
      />
    )}
    <IconButton
      set="MaterialCommunityIcons"
      icon="chat-processing"
      label="contact_support"
      look="round"
      onPress={onChat}
    />
  </View>
);
