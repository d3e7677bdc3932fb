import AsyncStorage from "@react-native-async-storage/async-storage";

import type { Id } from "@/core/utils/sameId";

import { toCookieKey } from "../support/storeHelper";

/** For whoever leaves for good. Otherwise a conversation with support waits for its person. */
export async function forgetConversations(userId: Id) {
  const own = toCookieKey(userId);
  const keys = await AsyncStorage.getAllKeys();
  await AsyncStorage.multiRemove(keys.filter((key) => key === own || key.startsWith(`${own}-`)));
}
