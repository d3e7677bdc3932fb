import AsyncStorage from "@react-native-async-storage/async-storage";

import { StorageKeys } from "@/core/AppConstants";
import { JSONParse } from "@/core/utils/CoreUtils";

/** Whether the person never wants to be asked again how an order was. */
export async function isRatingRefused() {
  const stored = await AsyncStorage.getItem(StorageKeys.RATING_MODAL_NOT_ME_AGAIN).catch(
    () => null,
  );
  const choice = JSONParse(stored) as { not_show_me_again?: boolean } | null;
  return !!choice?.not_show_me_again;
}

/** From now on nobody asks. */
export const refuseRating = () =>
  AsyncStorage.setItem(
    StorageKeys.RATING_MODAL_NOT_ME_AGAIN,
    JSON.stringify({ not_show_me_again: true }),
  ).catch(() => {});
