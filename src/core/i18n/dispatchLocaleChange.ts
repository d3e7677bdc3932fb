import AsyncStorage from "@react-native-async-storage/async-storage";

import type { Locale } from "@/core/AppConstants";
import type { AppDispatch } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { setDateLocale } from "./dates";

/** Makes a language the app's, now and after a restart. */
export const dispatchLocaleChange = (locale: Locale) => (dispatch: AppDispatch) => {
  AsyncStorage.setItem("locale", locale).catch(() => {});
  setDateLocale(locale);
  dispatch({ type: APP_LOCALE_CHANGED, locale });
};
