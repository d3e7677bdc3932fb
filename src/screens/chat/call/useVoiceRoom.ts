/*
 * Ties the stay in a voice room to a token: getting one enters the room, and changing or losing
 * it, or unmounting, aborts the visit. The room itself is kept in a ref, while the microphone and
 * the quality are state, so that changes are drawn.
 */
import type { ConnectionQuality, Participant } from "livekit-client";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { joinVoiceRoom, type VoiceRoom } from "./joinVoiceRoom";

interface Options {
  /** The phone is in the room for as long as there is one. */
  token: string | undefined;
  isExpected: boolean;
  /** As the way in begins. */
  onJoin(signal: AbortSignal): void;
  onEnter(): void;
  onMeet(other: Participant): void;
  onLeft(other?: Participant): void;
  onEnd(): void;
  onFailure(failure: unknown): void;
}

/** The room of a call, with the person's own microphone. */
export function useVoiceRoom({ token, ...options }: Options) {
  const room = useRef<VoiceRoom>(undefined);
  const [isMicrophoneOn, setIsMicrophoneOn] = useState(false);
  const [quality, setQuality] = useState<ConnectionQuality>();

  async function setMicrophoneEnabled(isEnabled: boolean) {
    const { current } = room;
    try {
      await current?.setMicrophoneEnabled(isEnabled);
      // If the room was left or replaced during the wait, the result belongs to an old visit and
      // is dropped.
      if (current && current === room.current) setIsMicrophoneOn(isEnabled);
    } catch (error) {
      console.warn("The microphone can't be used", error);
    }
  }

  const enter = useEffectEvent((way: string, signal: AbortSignal) => {
    options.onJoin(signal);
    // The callbacks are taken from the render that enters and serve for the whole visit; later
    // ones aren't picked up.
    joinVoiceRoom({ ...options, token: way, signal, onQuality: setQuality }).then(
      (entered) => {
        // The cleanup has emptied the ref by then, and a late entry mustn't fill it again.
        if (signal.aborted) return;
        room.current = entered;
        options.onEnter();
        void setMicrophoneEnabled(true);
      },
      (failure: unknown) => {
        if (!signal.aborted) options.onFailure(failure);
      },
    );
  });
  useEffect(() => {
    if (!token) return;
    const visit = new AbortController();
    enter(token, visit.signal);
    return () => {
      visit.abort();
      room.current = undefined;
      setIsMicrophoneOn(false);
      setQuality(undefined);
    };
  }, [token]);

  return { quality, isMicrophoneOn, setMicrophoneEnabled };
}
