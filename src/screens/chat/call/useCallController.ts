import { useIsFocused } from "@react-navigation/native";
import type { Participant } from "livekit-client";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { confirm, inform } from "@/components/overlays/feedback";
import { INCOMING_CALL } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useTranslate } from "@/core/i18n/useTranslate";
import { currentPage, type ScreenProps } from "@/core/navigation";
import { useEngaged } from "@/core/user/engaged";
import { useUserInfo } from "@/core/user/useUserInfo";
import { dial } from "@/core/utils/dial";

import { soundDispatch } from "../shared/soundDispatch";
import { useGenerateToken, useTriggerCallAction } from "./callService";
import { useCallSound } from "./useCallSound";
import { useVoiceRoom } from "./useVoiceRoom";

/** For which a driver may let it ring. */
const patience = 30_000;

const { stopPlayingDispatchNotification } = soundDispatch();

export function useCallController({ route }: ScreenProps<"CallScreen">) {
  const { order_no, driver_info, driver_phone, socket_channel, is_incoming_call, action } =
    route.params ?? {};
  const isIncoming = is_incoming_call || action === INCOMING_CALL;
  useEngaged("call", true);
  const translate = useTranslate();
  const user = useUserInfo();
  const isFocused = useIsFocused();
  const close = useCloseScreen();
  const closeAfter = (message: Parameters<typeof inform>[0]) => void inform(message).then(close);

  /** The room may still have this person from a connection that broke. */
  const isOther = ({ identity }: Participant) => identity !== user?.phone_display;
  const room = useVoiceRoom({
    onLeft(participant) {
      if (!isOther(participant) || currentPage() !== "CallScreen") return;
      const { name = "" } = participant;
      closeAfter({ title: "disconnected", text: translate("is_disconnected", { name }) });
    },
  });
  const other = room.others.find(isOther);
  const isConnected = !!other;
  const isTalking = useRef(false);
  useEffect(() => void (isTalking.current = isConnected), [isConnected]);

  const { isAsked, speakerEnabled, toggleSpeaker } = useCallSound({ onRefused: close });
  useAppStateChange({ onAppBackground: leaveRoom });

  const { mutate: askForToken, isPending: isWaiting } = useGenerateToken();
  // Kept while a newer one is on its way: until then the call goes on.
  const [token, setToken] = useState<string>();
  const userId = user?.id;
  const askToken = useEffectEvent(() => {
    if (!order_no) return;
    askForToken(order_no, {
      onSuccess: setToken,
      onError() {
        if (!room.isInside) closeAfter({ title: "call", text: "fail_to_connect" });
      },
    });
  });
  useEffect(() => {
    if (isFocused && order_no && userId) askToken();
  }, [isFocused, order_no, userId]);

  const { mutate: ring } = useTriggerCallAction();
  const ringing = useRef<AbortController>(undefined);
  async function joinCallRoom() {
    if (!token) return;
    if (!isIncoming) {
      ringing.current = new AbortController();
      const { signal } = ringing.current;
      ring({ order_no: order_no!, driverInfo: driver_info, socket_channel, signal });
    }
    try {
      await room.join(token);
    } catch {
      closeAfter({ title: "fail_to_connect", text: "driver_not_found" });
    }
  }
  function leaveRoom() {
    ringing.current?.abort();
    room.leave();
  }
  const onToken = useEffectEvent(() => {
    if (!isIncoming) void joinCallRoom();
  });
  const onTokenEnd = useEffectEvent(leaveRoom);
  useEffect(() => {
    if (!token || !isAsked) return;
    onToken();
    return () => onTokenEnd();
  }, [token, isAsked]);

  const offerPhone = useEffectEvent(async () => {
    const text = "fail_to_connect_description";
    if (await confirm({ title: "fail_to_connect", text, action: "call" })) void dial(driver_phone);
    // The driver may have answered while the question was open.
    else if (!isTalking.current) close();
  });
  useEffect(() => {
    if (!driver_phone || isConnected) return;
    const timer = setTimeout(() => void offerPhone(), patience);
    return () => clearTimeout(timer);
  }, [driver_phone, isConnected, room.isInside]);

  return {
    isIncoming,
    room,
    other,
    isConnected,
    isBusy: room.isJoining || isWaiting,

    answer() {
      void joinCallRoom();
      stopPlayingDispatchNotification();
    },
    hangUp() {
      leaveRoom();
      stopPlayingDispatchNotification();
      close();
    },
    speakerEnabled,
    toggleSpeaker,
  };
}
