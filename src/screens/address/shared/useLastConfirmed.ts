import AsyncStorage from "@react-native-async-storage/async-storage";
import { useEffect, useState } from "react";

import { StorageKeys } from "@/core/AppConstants";
import { JSONParse } from "@/core/utils/CoreUtils";
import type { Id } from "@/core/utils/sameId";

const key = StorageKeys.USED_TO_CONFIRM_LOCATION;

/** Remembers the saved address that was tapped last, in whichever picker. */
export const saveLastConfirmed = (user_add_id: Id) =>
  void AsyncStorage.setItem(key, JSON.stringify({ selectedCount: 1, user_add_id })).catch(() => {});

/** The id of the address that was confirmed last, once the device has read it. */
export function useLastConfirmed(enabled: boolean) {
  const [id, setId] = useState<Id>();

  useEffect(() => {
    if (!enabled) return;
    AsyncStorage.getItem(key).then(
      (text) => setId((JSONParse(text) as { user_add_id?: Id }).user_add_id),
      () => {},
    );
  }, [enabled]);

  return id;
}
