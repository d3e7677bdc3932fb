import type { ConnectionQuality, Participant } from "livekit-client";
import { useEffect, useRef, useState } from "react";

import { delay } from "@/core/utils/CoreUtils";

import { joinVoiceRoom, type VoiceRoom } from "./joinVoiceRoom";

const retryDelay = 3000;

interface Options {
  onLeft(participant: Participant): void;
}

/** The room of a call, which is left with the screen. */
export function useVoiceRoom({ onLeft }: Options) {
  const visit = useRef<AbortController>(undefined);
  const room = useRef<VoiceRoom>(undefined);
  const [isJoining, setIsJoining] = useState(false);
  const [isInside, setIsInside] = useState(false);
  const [others, setOthers] = useState<Participant[]>([]);
  const [isMicrophoneOn, setIsMicrophoneOn] = useState(false);
  const [quality, setQuality] = useState<ConnectionQuality>();

  function reset() {
    setIsJoining(false);
    setIsInside(false);
    setOthers([]);
    setIsMicrophoneOn(false);
    setQuality(undefined);
  }

  function leave() {
    if (!visit.current) return;
    visit.current.abort();
    visit.current = undefined;
    room.current = undefined;
    reset();
  }
  useEffect(() => () => visit.current?.abort(), []);

  async function setMicrophoneEnabled(isEnabled: boolean) {
    const { current } = room;
    try {
      await current?.setMicrophoneEnabled(isEnabled);
      if (current && current === room.current) setIsMicrophoneOn(isEnabled);
    } catch (error) {
      console.warn("The microphone can't be used", error);
    }
  }

  async function enter(token: string, signal: AbortSignal) {
    room.current = await joinVoiceRoom(token, signal, {
      onParticipants: setOthers,
      onLeft,
      onQuality: setQuality,
      onEnd() {
        if (room.current) leave();
      },
    });
    setIsInside(true);
    void setMicrophoneEnabled(true);
  }

  /** Tries twice. Rejects with the first failure, unless the person has left meanwhile. */
  async function join(token: string) {
    leave();
    const current = new AbortController();
    const { signal } = current;
    visit.current = current;
    setIsJoining(true);
    try {
      await enter(token, signal).catch(async (failure: unknown) => {
        await delay(retryDelay);
        if (signal.aborted) return;
        await enter(token, signal).catch(() => {
          if (!signal.aborted) throw failure;
        });
      });
    } finally {
      if (!signal.aborted) setIsJoining(false);
    }
  }

  return {
    join,
    leave,
    isJoining,
    isInside,
    others,
    quality,
    isMicrophoneOn,
    setMicrophoneEnabled,
  };
}
