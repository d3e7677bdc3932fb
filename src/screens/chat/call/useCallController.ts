import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { askPermission } from "@/components/overlays/askPermission";
import { INCOMING_CALL } from "@/core/AppConstants";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useUserInfo } from "@/core/hooks/useUserInfo";
import { useTranslate } from "@/core/i18n/useTranslate";
import { currentPage, type ScreenProps } from "@/core/navigation";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { alert } from "@/platform/alert";
import { callAudio } from "@/platform/callAudio";
import { microphonePermission } from "@/platform/microphonePermission";
import { openLink } from "@/platform/openLink";

import { soundDispatch } from "../shared/soundDispatch";
import { useGenerateToken, useTriggerCallAction } from "./callService";
import { useVoiceRoom } from "./useVoiceRoom";

/** For which a driver may let it ring. */
const patience = 30_000;

const { stopPlayingDispatchNotification } = soundDispatch();

export function useCallController({ route, navigation }: ScreenProps<"CallScreen">) {
  const { order_no, driver_info, driver_phone, socket_channel, is_incoming_call, action } =
    route.params ?? {};
  const isIncoming = is_incoming_call || action === INCOMING_CALL;
  const translate = useTranslate();
  const user = useUserInfo();
  const isFocused = useIsFocused();
  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  const closing = { text: translate("ok"), style: "cancel", onPress: close } as const;

  const room = useVoiceRoom({
    onLeft({ name = "" }) {
      if (currentPage() !== "CallScreen") return;
      alert(translate("disconnected"), translate("is_disconnected", { name }), [closing]);
    },
  });
  const other = room.others.find(({ identity }) => identity !== user?.phone_display);

  // On Android the question itself puts the app into the background, which ends a call.
  const [isAsked, setIsAsked] = useState(false);
  const wentToSettings = useRef(false);
  const requestMicrophonePermission = () =>
    askPermission(microphonePermission, {
      text: "please_allow_microphone",
      action: "confirm",
      onCancel: close,
      onSettings: () => (wentToSettings.current = true),
    });
  const ask = useEffectEvent(requestMicrophonePermission);
  useEffect(() => {
    let isGone = false;
    void ask()
      .then(() => {
        if (isGone) return undefined;
        setIsAsked(true);
        return callAudio.select("earpiece");
      })
      .catch((error) => console.warn("The call has no sound", error));
    return () => {
      isGone = true;
      callAudio.stop().catch(() => {});
    };
  }, []);
  useAppStateChange({
    onResumeFromBackground: () => {
      if (!wentToSettings.current) return;
      wentToSettings.current = false;
      void requestMicrophonePermission();
    },
    onAppBackground: room.leave,
  });

  const { mutate: askForToken, data: token, isPending: isWaiting } = useGenerateToken();
  const userId = user?.id;
  const askToken = useEffectEvent(() => {
    if (!order_no) return;
    askForToken(order_no, {
      onError: () => alert(translate("call"), translate("fail_to_connect"), [closing]),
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
    } catch (failure) {
      const reason = firstMessage(failure) ?? translate("driver_not_found");
      alert(translate("fail_to_connect"), reason, [closing]);
    }
  }
  const onToken = useEffectEvent(() => {
    if (!isIncoming) void joinCallRoom();
  });
  const leaveRoom = useEffectEvent(() => {
    ringing.current?.abort();
    room.leave();
  });
  useEffect(() => {
    if (!token || !isAsked) return;
    onToken();
    return () => leaveRoom();
  }, [token, isAsked]);

  const hasOthers = room.others.length > 0;
  const offerPhone = useEffectEvent(() =>
    alert(
      translate("fail_to_connect"),
      translate("fail_to_connect_description"),
      [
        { text: translate("cancel"), style: "cancel", onPress: close },
        {
          text: translate("call"),
          onPress: () => void openLink(`tel:${driver_phone?.replace(/\s/g, "")}`),
        },
      ],
      { cancelable: true },
    ),
  );
  useEffect(() => {
    if (!driver_phone || hasOthers) return;
    const timer = setTimeout(() => offerPhone(), patience);
    return () => clearTimeout(timer);
  }, [driver_phone, hasOthers, room.isInside]);

  const [speakerEnabled, setSpeakerEnabled] = useState(false);
  return {
    isIncoming,
    room,
    other,
    isConnected: hasOthers,
    isBusy: room.isJoining || isWaiting,

    answer() {
      void joinCallRoom();
      stopPlayingDispatchNotification();
    },
    hangUp() {
      room.leave();
      stopPlayingDispatchNotification();
      close();
    },
    speakerEnabled,
    toggleSpeaker() {
      callAudio.select(speakerEnabled ? "earpiece" : "speaker").catch(() => {});
      setSpeakerEnabled(!speakerEnabled);
    },
  };
}
