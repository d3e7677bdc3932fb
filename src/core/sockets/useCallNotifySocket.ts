import { useEffect, useRef } from "react";

import { WEBSOCKET_V2 } from "@/core/AppConfig";
import { INCOMING_CALL } from "@/core/AppConstants";
import { isOpen, openAbove } from "@/core/navigation";
import { JSONParse } from "@/core/utils/CoreUtils";

import { keepChannel } from "./keepChannel";

interface CallFrame {
  message?: {
    action?: string;
    order_no?: number | string;
    caller?: { id: number | string; name: string; type: string; phone: string };
  };
}

/** In milliseconds. Each reconnection waits this much longer than the one before. */
const reconnectDelay = 2000;
const keepAlivePeriod = 48_000;

function openCall(frame: unknown) {
  // Whoever is in a call, also below others, takes no second one.
  if (isOpen("CallScreen") || typeof frame !== "string") return;
  const { message } = (JSONParse(frame) ?? {}) as CallFrame;
  if (message?.action !== INCOMING_CALL || !message.caller) return;
  const { id, name, type, phone } = message.caller;
  openAbove("CallScreen", {
    // Some orders' numbers have letters.
    order_no: Number(message.order_no) || message.order_no,
    action: INCOMING_CALL,
    callerName: name,
    driver_info: { id: Number(id), name, type, phone },
    driver_phone: phone,
    is_incoming_call: true,
  });
}

/** Opens the call screen when a driver calls on this channel. */
export function useCallNotifySocket(channel: string | null | undefined) {
  const current = useRef<ReturnType<typeof keepChannel>>(undefined);

  useEffect(() => {
    if (!channel) return;
    let reconnections = 0;
    const kept = keepChannel({
      channel,
      nextDelay: () => reconnectDelay * reconnections++,
      getAddress: (access) => WEBSOCKET_V2.getNotificationUrl(access),
      keepAlivePeriod,
      onMessage: ({ data }) => openCall(data),
    });
    current.current = kept;
    return () => {
      kept.release();
      current.current = undefined;
    };
  }, [channel]);

  return {
    sendMessage(record: object) {
      const text = JSON.stringify(record);
      if (text !== "{}") current.current?.send(text);
    },
  };
}
