/*
 * Answers the same two questions in a browser: check reads the Permissions API, while request
 * opens the microphone for a moment to make the browser ask.
 */
import type { microphonePermission as Native } from "./microphonePermission";

export const microphonePermission: typeof Native = {
  async check() {
    // Some browsers only tell once they are asked for the microphone itself.
    const { state } = await navigator.permissions
      .query({ name: "microphone" })
      .catch(() => ({ state: "prompt" }));
    return { granted: state === "granted", canAskAgain: state === "prompt" };
  },
  async request() {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
      // Only the answer is wanted; an open track would keep the microphone in use.
      stream.getTracks().forEach((track) => track.stop());
      return { granted: true, canAskAgain: false };
    } catch {
      return { granted: false, canAskAgain: false };
    }
  },
};
