import type { microphonePermission as Native } from "./microphonePermission";

export const microphonePermission: typeof Native = {
  async check() {
    const { state } = await navigator.permissions.query({ name: "microphone" });
    return { granted: state === "granted", canAskAgain: state === "prompt" };
  },
  async request() {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
      stream.getTracks().forEach((track) => track.stop());
      return { granted: true, canAskAgain: false };
    } catch {
      return { granted: false, canAskAgain: false };
    }
  },
};
