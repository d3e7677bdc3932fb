/*
 * Runs a call from the microphone question to the closing of its screen. Once the question is
 * settled and the screen is focused, a token is fetched; an outgoing call then goes straight in,
 * while an incoming one waits for `answer`. The reducer's step decides whether `useVoiceRoom` gets
 * the token, and the room's callbacks are fed back to the reducer as events. When the step becomes
 * `over`, an effect tells the person why, if there is a reason, and closes the screen.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useReducer } from "react";

import { confirm, inform, showToast } from "@/components/overlays/feedback";
import { INCOMING_CALL } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useEngaged } from "@/core/user/engaged";
import { useUserInfo } from "@/core/user/useUserInfo";
import { dial } from "@/core/utils/dial";
import { second } from "@/core/utils/durations";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { useKeepAwake } from "@/platform/useKeepAwake";

import type { CallParams } from "../shared/params";
import { useRinging } from "../shared/useRinging";
import { useGenerateToken, useTriggerCallAction } from "./callService";
import { type CallState, isInside, nextCallState } from "./callState";
import { useCallSound } from "./useCallSound";
import { useVoiceRoom } from "./useVoiceRoom";

/** For which a driver may let it ring. */
const patience = 30 * second;

export function useCallController(params: CallParams) {
  const { order_no, driver_info, driver_phone, socket_channel, callerName = "" } = params;
  const isIncoming = params.is_incoming_call || params.action === INCOMING_CALL;
  const translate = useTranslate();
  const screen = useOwnScreen();
  const [call, tell] = useReducer(nextCallState, { step: "outside" });
  const isOver = call.step === "over";
  useEngaged("call", true);
  // Whoever leaves the app leaves the call, and so does a phone that falls asleep.
  useKeepAwake();
  // Only a call that opened this screen by itself names the driver. Those that were tapped have rung.
  useRinging(!!isIncoming && !!driver_info && !call.isAnswered && !isOver);

  const { isAsked, speakerEnabled, toggleSpeaker } = useCallSound({ onRefused: screen.close });
  useAppStateChange({ onAppBackground: () => tell({ type: "drop" }) });

  const { mutate: askForToken } = useGenerateToken();
  // As an effect event it reads the current step without making the effect below depend on it.
  // Refocusing the screen while `outside` fetches a new token; during a call, or after it, none.
  const askToken = useEffectEvent(() => {
    if (call.step !== "outside" || !order_no) return;
    askForToken(order_no, {
      onSuccess: (token) => tell({ type: "admit", token, isIncoming: !!isIncoming }),
      onError: () => tell({ type: "end", message: { title: "call", text: "fail_to_connect" } }),
    });
  });
  const isFocused = useIsFocused();
  const userId = useUserInfo()?.id;
  useEffect(() => {
    if (isAsked && isFocused && order_no && userId) askToken();
  }, [isAsked, isFocused, order_no, userId]);

  const { mutate: ring } = useTriggerCallAction();
  // Moving from `joining` to `alone` to `talking` keeps the same token, so the room isn't entered
  // anew. `outside` and `over` take the token away, which leaves the room.
  const room = useVoiceRoom({
    token: isInside(call) ? call.token : undefined,
    isExpected: !!isIncoming,
    onJoin(signal) {
      if (!isIncoming)
        ring({ order_no: order_no!, driverInfo: driver_info, socket_channel, signal });
    },
    onEnter: () => tell({ type: "enter" }),
    onMeet: (other) => tell({ type: "meet", other }),
    // An empty name counts as missing, hence `||` and not `??`.
    onLeft(other) {
      const name = other?.name || driver_info?.name || callerName;
      const text = translate("is_disconnected", { name });
      tell({ type: "end", message: { title: "disconnected", text } });
    },
    // A drop keeps the token, so `answer` can lead back in, even for an outgoing call.
    onEnd: () => tell({ type: "drop" }),
    onFailure(failure) {
      const text = firstMessage(failure) ?? "driver_not_found";
      tell({ type: "end", message: { title: "fail_to_connect", text } });
    },
  });

  const isWaiting = !isOver && call.step !== "talking";
  const isAlone = call.step === "alone";
  const offerPhone = useEffectEvent(async () => {
    const text = "fail_to_connect_description";
    if (await confirm({ title: "fail_to_connect", text, action: "call" })) void dial(driver_phone);
    else tell({ type: "giveUp" });
  });
  // A change of `isAlone` restarts the wait: if the room is entered after 12 seconds, the question
  // comes at 42 seconds, not at 30. Talking or ending cancels it.
  useEffect(() => {
    if (!driver_phone || !isWaiting) return;
    const timer = setTimeout(() => void offerPhone(), patience);
    return () => clearTimeout(timer);
  }, [driver_phone, isWaiting, isAlone]);

  const leave = useEffectEvent(async (message: CallState["message"]) => {
    // Whoever looks at something else goes on with it.
    if (message && !isFocused) showToast({ text: message.text });
    else if (message) await inform(message);
    screen.close();
  });
  const { message } = call;
  // The reducer leaves an ended call unchanged, so neither value changes again after the end.
  useEffect(() => {
    if (isOver) void leave(message);
  }, [isOver, message]);

  return {
    call,
    isIncoming,
    room,
    isBusy: !call.token || isInside(call),
    answer: () => tell({ type: "answer" }),
    hangUp: () => tell({ type: "end" }),
    speakerEnabled,
    toggleSpeaker,
  };
}
