import AsyncStorage from "@react-native-async-storage/async-storage";

import AppConfig from "@/core/AppConfig";
import type { Id } from "@/core/utils/sameId";

import type { SupportChatParams } from "../shared/params";

type Widget = NonNullable<SupportChatParams["configs"]>;

/** Another widget's conversations are kept apart from the app's own. */
export function toCookieKey(userId: Id, { baseUrl, websiteToken }: Widget = {}) {
  const { Chatwood } = AppConfig;
  const server = baseUrl || Chatwood.baseUrl;
  const website = websiteToken || Chatwood.websiteToken;
  const isOwn = server === Chatwood.baseUrl && website === Chatwood.websiteToken;
  return isOwn ? `cwCookie-${userId}` : `cwCookie-${userId}-${server}-${website}`;
}

/** The conversation goes on after a restart, and after a logout too. */
export const storeHelper = {
  getCookie: (key: string) => AsyncStorage.getItem(key),
  storeCookie: (token: string, key: string) => AsyncStorage.setItem(key, token),
};
