import { useEffect, useEffectEvent, useRef } from "react";

import { WEBSOCKET_V2 } from "@/core/AppConfig";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { keepChannel } from "@/core/sockets/keepChannel";
import { JSONParse } from "@/core/utils/CoreUtils";
import type { Id } from "@/core/utils/sameId";

/** Something that has happened to a ride. */
export interface TaxiEventMessage {
  /** A value of `TaxiStatus`. */
  event?: string;
  notification_id?: Id;
  driver_id?: Id;
  trip_id?: Id;
  request_id?: Id;
  vTitle?: string;
  Message?: string;
}

const keepAlivePeriod = 240_000;

const toEvent = (value: unknown) =>
  value !== null && typeof value === "object" && !Array.isArray(value)
    ? (value as TaxiEventMessage)
    : undefined;

/**
 * Hears of each event of a ride once, by its channel or by push message, whichever is first. A
 * dropped socket stays closed: the push messages go on.
 */
export function useTaxiRealtime(
  channel: string | null | undefined,
  onEvent: (message: TaxiEventMessage) => void,
) {
  const handled = useRef(new Set<string>());

  function receive(value: unknown) {
    const message = toEvent(value);
    if (!message) return;
    const { notification_id: id } = message;
    if (id != null) {
      if (handled.current.has(String(id))) return;
      handled.current.add(String(id));
    }
    onEvent(message);
  }
  const receiveFrame = useEffectEvent(receive);

  useEffect(() => {
    if (!channel) return;
    const kept = keepChannel({
      channel,
      getAddress: (access) => WEBSOCKET_V2.getNotificationUrl(access),
      keepAlivePeriod,
      onMessage({ data }) {
        if (typeof data === "string")
          receiveFrame((JSONParse(data, null) as { message?: unknown } | null)?.message);
      },
    });
    return kept.release;
  }, [channel]);

  useFirebaseMessagingListener({
    onMessage({ data }) {
      if (typeof data?.message === "string") receive(JSONParse(data.message, null));
    },
  });
}
