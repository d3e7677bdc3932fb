/*
 * Shows a call in one of two layouts, chosen by whether the controller knows of another person in
 * it. Until then there is a caption, a pulsing picture and a way to hang up or answer; afterwards
 * come the name, signal strength, timer and room controls. The controller owns the call and the
 * room, and this screen passes presses on to it and draws what it returns.
 */
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { PulseAnimation } from "@/components/map/PulseAnimation";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { INCOMING_CALL } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import { CallButton } from "./CallButton";
import { CallTimer } from "./CallTimer";
import { RoomControls } from "./RoomControls";
import { useCallController } from "./useCallController";

const { primary, success, warn } = BaseTheme.colors;

/**
 * Keyed by the room's connection quality. Lost and unknown look the same, an empty outline in
 * white.
 */
const signals = {
  excellent: ["signal-cellular-3", success],
  good: ["signal-cellular-2", success],
  poor: ["signal-cellular-1", warn],
  lost: ["signal-cellular-outline", "white"],
  unknown: ["signal-cellular-outline", "white"],
} as const;

/** A call with a driver, who calls or is called. */
export default function CallScreen({ route: { params = {} } }: ScreenProps<"CallScreen">) {
  const translate = useTranslate();
  const { call, room, ...controls } = useCallController(params);
  const { action, callerName = "", driver_info } = params;

  // The timer exists in this branch alone, so it mounts, and starts from zero, when the other
  // person appears. It stands still once the step is "over", with the layout kept.
  if (call.other) {
    // Without a quality the empty array leaves icon undefined, and no signal is drawn.
    const [icon, color] = room.quality ? signals[room.quality] : [];
    return (
      <View className="flex-1 items-center justify-between bg-black px-8 py-24">
        <View className="flex-row items-center gap-2">
          {icon && <Icon set="MaterialCommunityIcons" name={icon} size={26} color={color} />}
          <TextProximaSoft role="heading" fontSize={24} color="white">
            {call.other.name || `#${callerName}`}
          </TextProximaSoft>
        </View>
        <PersonIcon isWaiting={false} />
        <View>
          <CallTimer isConnecting={false} isOver={call.step === "over"} />
          <RoomControls
            micEnabled={room.isMicrophoneOn}
            speakerEnabled={controls.speakerEnabled}
            setMicEnabled={(isEnabled) => void room.setMicrophoneEnabled(isEnabled)}
            onDisconnectClick={controls.hangUp}
            toggleSpeaker={controls.toggleSpeaker}
          />
        </View>
      </View>
    );
  }

  // An incoming call shows the caller's name by itself, an outgoing one reads like "Call Vuthy".
  // Without driver_info the word stands alone.
  const caption = controls.isIncoming
    ? callerName
    : `${translate("call")} ${driver_info?.name ?? ""}`;
  // One element for both layouts below: beside the Answer button, or alone in the centre.
  const hangUp = (
    <CallButton look="hangUp" icon="phone-hangup" label="hang_up" onPress={controls.hangUp} />
  );
  // The Answer button depends on the action parameter, while the caption follows the controller's
  // isIncoming.
  return (
    <View className="flex-1 items-center justify-between bg-black px-8 py-24">
      <View className="flex-row items-center gap-4">
        <Spinner size="small" color="white" />
        <TextProximaSoft role="heading" fontSize={16} color="white">
          {caption}
        </TextProximaSoft>
      </View>
      <PersonIcon isWaiting />
      {action === INCOMING_CALL ? (
        <View className="w-full flex-row justify-between px-7">
          {hangUp}
          <CallButton
            look="answer"
            icon="phone"
            label="answer_call"
            isBusy={controls.isBusy}
            onPress={controls.answer}
          />
        </View>
      ) : (
        hangUp
      )}
    </View>
  );
}

/**
 * Both layouts use the same 220-point box, so the picture keeps its size when the call is
 * answered. The pulses are positioned absolutely to lie behind the white disc without moving it,
 * and they repeat only while waiting.
 */
const PersonIcon = ({ isWaiting }: { isWaiting: boolean }) => (
  <View className="size-[220px] items-center justify-center">
    <PulseAnimation
      state={0}
      numPulses={2}
      diameter={220}
      speed={2000}
      duration={1500}
      color="white"
      loop={isWaiting}
      style={{ position: "absolute", height: 220 }}
    />
    <View className="size-[140px] items-center justify-center rounded-full bg-white">
      <Icon set="MaterialCommunityIcons" name="account-circle" size={140} color={primary} />
    </View>
  </View>
);
