/*
 * Records the microphone with the browser's MediaRecorder and hands the result over as a blob URL.
 * Starting puts the recorder and the time into refs, from which stopping and the duration work.
 * Both stopping and leaving the component end the microphone's tracks.
 */
import { useEffect, useRef } from "react";

import type { useRecorder as Native } from "./useRecorder";

const end = (recorder?: MediaRecorder) =>
  recorder?.stream.getTracks().forEach((track) => track.stop());

export const useRecorder: typeof Native = () => {
  const current = useRef<MediaRecorder>(undefined);
  const startedAt = useRef(0);
  const isGone = useRef(false);

  useEffect(() => {
    // Effects may run twice on the same refs, as in React's strict mode, so the flag is set back.
    isGone.current = false;
    return () => {
      isGone.current = true;
      end(current.current);
    };
  }, []);

  const getDuration = () => Date.now() - startedAt.current;
  return {
    async start() {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
      current.current = new MediaRecorder(stream);
      // The permission may be given after the component has gone, when its cleanup had no stream
      // to end yet.
      if (isGone.current) return end(current.current);
      current.current.start();
      startedAt.current = Date.now();
      return undefined;
    },
    getDuration,
    async stop() {
      const recorder = current.current;
      const duration = getDuration();
      if (recorder?.state !== "recording") return { duration: 0 };
      // The handler is set before the recorder stops, because stopping is what delivers the data.
      const data = new Promise<Blob>((resolve) => {
        recorder.ondataavailable = (event) => resolve(event.data);
      });
      recorder.stop();
      end(recorder);
      return { uri: URL.createObjectURL(await data), duration };
    },
  };
};
