import { randomBytes, randomUUID } from "node:crypto";

// The side services' credentials: new in each run, and known to the app through its settings.
process.env.EXPO_PUBLIC_VOICE_TOKEN ??= randomBytes(32).toString("hex");
process.env.EXPO_PUBLIC_SUPPORT_CHAT_TOKEN ??= randomBytes(12).toString("hex");
process.env.EXPO_PUBLIC_CHAT_APP_KEY ??= randomUUID();

export const credentials = {
  /** Bearer of the one-time-code and the call service. */
  voice: process.env.EXPO_PUBLIC_VOICE_TOKEN,
  supportChat: process.env.EXPO_PUBLIC_SUPPORT_CHAT_TOKEN,
  /** Key of the driver chat's realtime channels. */
  chat: process.env.EXPO_PUBLIC_CHAT_APP_KEY,
};
