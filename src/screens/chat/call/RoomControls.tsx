/*
 * Draws the microphone, hang-up and speaker buttons of a call and keeps no state: looks and icons
 * follow the two flags, and presses go to the parent, so a button changes only once a new flag
 * comes in.
 */
import { View } from "react-native";

import { CallButton } from "./CallButton";

interface Props {
  micEnabled?: boolean;
  speakerEnabled?: boolean;
  /**
   * Gets the opposite of the `micEnabled` last drawn; `toggleSpeaker` gets no wanted state.
   */
  setMicEnabled(isEnabled: boolean): void;
  onDisconnectClick(): void;
  toggleSpeaker(): void;
}

/** What people press while they talk. */
export const RoomControls = ({
  micEnabled = false,
  speakerEnabled = false,
  setMicEnabled,
  onDisconnectClick,
  toggleSpeaker,
}: Props) => (
  <View className="flex-row items-center justify-center gap-9">
    <CallButton
      look={micEnabled ? "on" : "off"}
      icon={micEnabled ? "microphone" : "microphone-off"}
      label="microphone"
      size={60}
      onPress={() => setMicEnabled(!micEnabled)}
    />
    <CallButton
      look="hangUp"
      icon="phone-hangup"
      label="hang_up"
      size={80}
      onPress={onDisconnectClick}
    />
    <CallButton
      look={speakerEnabled ? "on" : "off"}
      icon={speakerEnabled ? "volume-high" : "volume-off"}
      label="speaker"
      size={60}
      onPress={toggleSpeaker}
    />
  </View>
);
