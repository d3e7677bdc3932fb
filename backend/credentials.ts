import { randomBytes, randomUUID } from "node:crypto";

// The side services' credentials: new in each run, and known to the app through its settings.
const {
  EXPO_PUBLIC_VOICE_TOKEN = randomBytes(32).toString("hex"),
  EXPO_PUBLIC_SUPPORT_CHAT_TOKEN = randomBytes(12).toString("hex"),
  EXPO_PUBLIC_CHAT_APP_KEY = randomUUID(),
} = process.env;

export const credentials = {
  /** Bearer of the one-time-code and the call service. */
  voice: EXPO_PUBLIC_VOICE_TOKEN,
  supportChat: EXPO_PUBLIC_SUPPORT_CHAT_TOKEN,
  /** Key of the driver chat's realtime channels. */
  chat: EXPO_PUBLIC_CHAT_APP_KEY,
};

/** What an app needs to be let in. */
export const credentialSettings = {
  EXPO_PUBLIC_VOICE_TOKEN,
  EXPO_PUBLIC_SUPPORT_CHAT_TOKEN,
  EXPO_PUBLIC_CHAT_APP_KEY,
};
